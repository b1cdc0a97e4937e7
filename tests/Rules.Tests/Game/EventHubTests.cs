/*
 * Checks two event hubs that do more than pass a call on. One lets the first screen through once
 * until a new scene is loaded, the other joins the tasks of its subscribers into one.
 */
namespace Tiles.Tests;

public class EventHubTests
{
    [Fact]
    public void The_first_screen_counts_once_in_each_scene()
    {
        var events = new AppEvents();
        var count = 0;
        events.FirstScreenRendered += () => count++;
        events.TryInvokeFirstScreenRendered();
        events.TryInvokeFirstScreenRendered();
        Assert.Equal(1, count);
        events.InvokeNewSceneLoaded("GameScene");
        events.TryInvokeFirstScreenRendered();
        Assert.Equal(2, count);
    }

    [Fact]
    public void A_booster_is_applied_when_all_who_heard_of_it_are_ready()
    {
        var events = new GameEvents();
        // With no subscriber there is nothing to wait for.
        Assert.True(events.InvokeBoosterApplied("none").IsCompletedSuccessfully);

        var (first, second) = (new TaskCompletionSource(), new TaskCompletionSource());
        events.BoosterApplied += _ => first.Task;
        events.BoosterApplied += _ => second.Task;
        var applied = events.InvokeBoosterApplied("booster_transform");
        // The later subscriber finishes first, so a result that followed the last handler alone
        // would already be complete here.
        second.SetResult();
        Assert.False(applied.IsCompleted);
        first.SetResult();
        Assert.True(applied.IsCompletedSuccessfully);
    }
}

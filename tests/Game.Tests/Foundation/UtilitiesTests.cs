/*
 * Gathers checks of small helpers that don't depend on each other: versions, links, waiting,
 * wrapped exceptions, pausing and the screen stack. Tests that need time or the game's
 * surroundings create a host of their own, and the others run on plain objects.
 */
using Engine;
using Halvark.UI;

namespace Tiles.Tests;

public class UtilitiesTests
{
    /// <summary>
    /// A release ranks above its pre-release, case is ignored, and parts compare as numbers, so 10
    /// is above 9. What follows a second dash doesn't count. Text without three numbers is equal to
    /// 0.0.0.
    /// </summary>
    [Theory]
    [InlineData("1.2.3", "1.2.3-rc", 1)]
    [InlineData("1.2.3-RC", "1.2.3-rc", 0)]
    [InlineData("1.10.0", "1.9.9", 1)]
    [InlineData("2.0.0-alpha", "2.0.0-beta", -1)]
    [InlineData("1.2.3-beta-2", "1.2.3-beta", 0)]
    [InlineData("1.2", "0.0.0", 0)]
    [InlineData("1.x.3", "0.0.0", 0)]
    public void Versions_are_in_order(string a, string b, int order) =>
        Assert.Equal(order, Math.Sign(new SemanticVersion(a).CompareTo(new(b))));

    /// <summary>
    /// The address comes out decoded, and the repeated x must not break the parsing. The second
    /// link carries a url too, but its unknown path means that it isn't handed out.
    /// </summary>
    [Theory]
    [InlineData("app://open/url/browser?url=https%3A%2F%2Fa.example%2F%3Fb%3D1&x=1&x=2", LinkAction.OpenUrl, "https://a.example/?b=1")]
    [InlineData("app://open/url/shop?url=a", LinkAction.Unknown, null)]
    [InlineData("no link", LinkAction.Unknown, null)]
    public void Links_tell_what_to_open(string link, LinkAction action, string? url)
    {
        var parser = new LinkParser(link);

        Assert.Equal((action, url), (parser.Action, parser.Payload?["url"]));
    }

    [Fact]
    public void Waiting_ends_with_the_condition_or_in_time()
    {
        using var host = new TestHost();
        var isDone = false;

        // Both numbers are milliseconds. Half a second is inside the timeout, and a check each 100
        // ms notices the change within the 0.2 seconds allowed below.
        var wait = TaskExtensions.WaitWhile(() => !isDone, frequency: 100, timeout: 1000);
        host.Advance(0.5);
        Assert.False(wait.IsCompleted);
        isDone = true;
        host.Complete(wait, within: 0.2);

        // The condition never comes true, so the wait has to fail after 0.5 seconds, just before
        // the host would give up.
        Assert.Throws<TimeoutException>(() => host.Complete(TaskExtensions.WaitUntil(() => false, timeout: 500), within: 0.6));
    }

    [Fact]
    public void An_exception_logged_under_another_name_keeps_its_details()
    {
        var wrapped = new InvalidOperationException("no") { Source = "here" };
        var exception = new LogAbandonedGameException(wrapped);

        // The wrapper has another type, so the name of the real one goes into the message.
        Assert.Equal(("InvalidOperationException: no", "here"), (exception.Message, exception.Source));
    }

    [Fact]
    public void The_game_is_paused_while_there_is_a_reason()
    {
        using var host = new TestHost();
        var ads = new TileGameAdManager();
        var pause = new GamePause(ads);
        var changes = new List<bool>();
        pause.IsPausedChanged += changes.Add;

        // Nothing has paused the game yet, so taking a reason away must not raise the event.
        pause.SetPause(false, "Settings");
        ads.IsShowingAd = true;
        // A second reason joins while the ad is showing. The game is paused already, so no change
        // is raised, and the end of the ad alone doesn't resume it.
        pause.SetPause(true, "Settings");
        ads.IsShowingAd = false;
        Assert.True(pause.IsPaused);
        pause.SetPause(false, "Settings");

        Assert.Equal([true, false], changes);
    }

    [Fact]
    public void The_topmost_screen_of_exactly_the_type_is_found()
    {
        var (first, second, derived) = (new Page(), new Page(), new SpecialPage());
        // The last screen in the list is the topmost. That is the derived page, which is passed
        // over because its type isn't exactly Page, so the second page is the answer.
        var navigation = Fake.Of<INavigation>(new List<UIScreenWithoutIntent> { first, second, derived });

        Assert.Same(second, navigation.GetScreenByTypeFromStack(typeof(Page)));
        Assert.False(navigation.IsAnyScreenOpen(typeof(UIScreenWithoutIntent)));
        // The extension method also accepts a missing navigation and then reports no open screen.
        Assert.False(((INavigation?)null).IsAnyScreenOpen(typeof(Page)));
    }

    class Page : UIScreenWithoutIntent;

    sealed class SpecialPage : Page;
}

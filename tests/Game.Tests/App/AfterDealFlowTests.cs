/*
 * Follows the steps between a deal and free play, first with the update popup of a running game,
 * then with two overlay flows made here. A Step stays open until the test completes its End, so
 * the test can leave the game while the first one is still showing.
 */
using Engine;

namespace Tiles.Tests;

/// <summary>What comes between the deal and the first free move.</summary>
public class AfterDealFlowTests
{
    [Fact]
    public void An_update_is_asked_for_after_a_deal_too_and_the_buttons_wait_for_the_answer()
    {
        using var before = new RunningGame();
        // The preference is written before the restart, so the second game finds it from its
        // start.
        App.Current.Preferences.Set("version_when_update_required_received", "99.0.0");
        using var game = before.Restart();
        game.Get<AppUpdateRequestSettingsProvider>().UpdateSettings(new() { Type = "soft" });
        game.OpenLevel();
        Assert.IsType<UpdatePopup>(game.TopScreen);
        Assert.True(game.Get<Blocks>().CoinBalanceBarBlock.IsBlocked);
        game.Click("update/later");
        Assert.IsType<GameScreen>(game.TopScreen);
        Assert.False(game.Get<Blocks>().CoinBalanceBarBlock.IsBlocked);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_waits_for_a_game_does_not_come_once_it_was_left(bool isLeft)
    {
        var (first, second) = (new Step(), new Step());
        using var game = new GameSession(container =>
        {
            // Both steps have Order 0, and the test counts on the one bound first being shown
            // first.
            container.Replace<IOverlayFlow>(first);
            container.Instance<IOverlayFlow>(second);
        });
        game.Play("AAABBB");
        if (isLeft) game.Process.ResetGame();
        first.End.SetResult();
        game.Advance(1);
        // Ending the first step brings up the second only if the game was not reset in between.
        Assert.Equal((true, !isLeft), (first.WasShown, second.WasShown));
    }

    sealed class Step : IOverlayFlow
    {
        public TaskCompletionSource End { get; } = new();

        public bool WasShown { get; private set; }

        public int Order => 0;

        public Task DisplayFlow()
        {
            WasShown = true;
            return End.Task;
        }
    }
}

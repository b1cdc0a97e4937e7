/*
 * Checks that the dark layer behind popups neither flickers nor doubles while they open, close and
 * follow one another. BackdropKeeper holds the layer until it is disposed or, in its brief form,
 * for a moment after a popup. Dimmings gathers the visible layers: a list with a single 1 means
 * one full dimming, an empty list none.
 */
using Engine;

namespace Tiles.Tests;

public class BackdropTests
{
    [Fact]
    public void The_dimming_stays_between_popups_that_follow_each_other_and_ends_in_any_case()
    {
        using var game = new RunningGame();
        using (BackdropKeeper.Hold(game.Screens))
        {
            game.Click("Settings");
            game.Advance(0.5);
            game.Press(Key.Escape);
            game.Advance(1);
            Assert.IsType<HomeScreen>(game.TopScreen);
            // No popup is open any more, so only the hold keeps the dimming up.
            Assert.Equal([1f], Dimmings(game));

            game.Click("Settings");
            game.Advance(0.02);
            // After one short frame a new layer fading in would show as a second value or as one
            // below 1.
            Assert.Equal([1f], Dimmings(game));
            game.Press(Key.Escape);
        }

        game.Advance(0.5);
        Assert.Empty(Dimmings(game));
    }

    [Fact]
    public void Between_popups_of_the_map_the_dimming_waits_a_moment_for_the_next_one()
    {
        using var game = new RunningGame();
        using var dimming = BackdropKeeper.HoldBriefly(game.Screens);
        game.Click("Settings");
        game.TopScreen.Close();
        game.Advance(0.2);
        Assert.Equal([1f], Dimmings(game));
        // Half a second in total since closing, which is past the brief hold.
        game.Advance(0.3);
        Assert.Empty(Dimmings(game));
    }

    [Fact]
    public void A_popup_can_be_seen_to_its_end_while_another_follows()
    {
        using var game = new RunningGame();
        using var dimming = BackdropKeeper.Hold(game.Screens);
        game.Click("Settings");
        var leaving = game.TopScreen;
        leaving.Close();
        game.Get<DailyChallengePopups>().ShowDcRequiresInternetPopup().Forget();
        game.Advance(0.05);
        Assert.True(leaving.Exists());
        // The layer must be ordered below the canvas of the leaving popup, or it would darken that
        // popup while it is still in view.
        Assert.True(Assert.Single(game.FindAll<Backdrop>()).Object.Above<Canvas>()!.Order < leaving.Object.Get<Canvas>()!.Order);
    }

    [Fact]
    public void Popups_over_each_other_dim_once()
    {
        using var game = new RunningGame();
        game.Click("Settings");
        game.Click("settings/invite");
        game.Advance(0.5);
        Assert.Equal([1f], Dimmings(game));
        game.Press(Key.Escape);
        game.Advance(0.5);
        Assert.Equal([1f], Dimmings(game));
    }

    static IEnumerable<float> Dimmings(RunningGame game) =>
        game.FindAll<Backdrop>().Select(backdrop => backdrop.Object.Get<UiGroup>()!.Alpha).Where(alpha => alpha > 0);
}

/*
 * Follows the coin display from screen to screen and checks that the player sees one steady bar,
 * although each screen has a CoinsBalanceBar of its own. The tests open, cover and close screens
 * in a running game and measure where the coins would fly to. Some go frame by frame and limit the
 * way between two frames, so that a jump shows up even if the bar ends in the right place.
 */
using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles.Tests;

public class CoinBarTests
{
    /// <summary>In a frame of 0.02 s.</summary>
    const float FarthestWay = 100;

    [Fact]
    public void Of_several_screens_with_coins_only_the_uppermost_shows_them()
    {
        using var game = new RunningGame((_, level) => level == 7);
        game.OpenLevel();
        game.Get<IInventory>().Add("coins", 100);
        game.LoseLevel();
        // Watch shares this variable and moves it on, so the way is also measured across a change
        // of screen and from one call to the next.
        var place = PlaceOf(game.TopScreen);
        Watch(0);

        game.Screens.Push<RewardsScreen, RewardsScreenIntent>(new() { RewardResultData = RewardProcessor.GetRecursiveRewardResult([new() { RewardType = "coins", Quantity = 5 }]) });
        Watch(2);
        game.TopScreen.Close();
        Watch(4);
        Assert.IsType<ResultScreen>(game.TopScreen);

        game.Click("Revive");
        Watch(5);
        Assert.IsType<GameScreen>(game.TopScreen);

        void Watch(double seconds)
        {
            // Because of the "<=" a call with 0 still checks one frame.
            for (var time = 0.0; time <= seconds; time += 0.02)
            {
                Assert.InRange(Vector3.Distance(place, PlaceOf(game.TopScreen)), 0, FarthestWay);
                place = PlaceOf(game.TopScreen);

                // One that fades with its screen lies in the same place.
                var seen = game.FindAll<CoinsBalanceBar>().Where(bar => bar.Object.Get<UiGroup>()!.Alpha > 0).ToArray();
                // The uppermost screen must show a bar itself. Others may be visible too, but just
                // within 1 unit of it, so that they look like one.
                Assert.Contains(seen, bar => bar.Object.Above<UIScreenWithoutIntent>() == game.TopScreen);
                Assert.All(seen, bar => Assert.InRange(Vector3.Distance(place, bar.FlyingCoinsTarget.WorldPosition), 0, 1));
                game.Frame(0.02);
            }
        }
    }

    [Fact]
    public void The_coins_glide_from_the_game_to_where_the_won_ones_arrive()
    {
        using var game = new RunningGame((_, level) => level == 7);
        game.OpenLevel();
        // The corner stays as the starting point for the last check, while the place follows the
        // bar.
        var (corner, place) = (PlaceOf(game.TopScreen), PlaceOf(game.TopScreen));
        game.PlayUntilWon();
        while (game.TopScreen is GameScreen) game.Frame(0.02);
        Assert.IsType<CoinsForWinsScreen>(game.TopScreen);
        for (var time = 0.0; time < 0.5; time += 0.02)
        {
            // The first round compares the game screen's bar with that of the coins screen, so the
            // change between the two may not jump either.
            Assert.InRange(Vector3.Distance(place, PlaceOf(game.TopScreen)), 0, FarthestWay);
            place = PlaceOf(game.TopScreen);
            game.Frame(0.02);
        }

        // The third argument is a tolerance: the bar must have moved sideways by more than 100.
        // Otherwise one that stood still would pass the loop above.
        Assert.NotEqual(corner.X, place.X, 100f);
    }

    [Fact]
    public void After_a_gift_which_has_a_camera_of_its_own_the_coins_are_in_their_place()
    {
        using var game = new RunningGame((_, level) => level == 7);
        var corner = PlaceOf(game.TopScreen);
        var gift = game.Get<DailyGiftFrontNavigation>().Push<DailyGiftScreen, DailyGiftScreenIntent>(new(new()));
        game.Advance(3);
        gift.Close();
        for (var time = 0.0; time < 0.5; time += 0.02)
        {
            game.Frame(0.02);
            // Measured from the fixed corner and not from the last frame, so small steps cannot
            // add up to a long way.
            Assert.InRange(Vector3.Distance(corner, PlaceOf(game.TopScreen)), 0, 30);
        }
    }

    [Fact]
    public void The_last_prize_of_an_event_is_counted_where_the_result_shows_the_coins()
    {
        using var game = new RunningGame((_, level) => level == 7);
        game.OpenLevel();
        game.WinLevel();
        var result = Assert.IsType<ResultScreen>(game.TopScreen);
        game.Screens.Push<RewardsScreen, RewardsScreenIntent>(new()
        {
            RewardResultData = RewardProcessor.GetRecursiveRewardResult([new() { RewardType = "coins", Quantity = 5 }]),
            AnimationParams = new() { ReferenceCamera = game.Get<Camera>(), IsFromGtBar = true },
        });
        game.Advance(1);
        // The result lies covered but still has its bar, and the rewards screen must put its own
        // at exactly the same point.
        Assert.Equal(PlaceOf(result), PlaceOf(game.TopScreen));
    }

    /// <summary>
    /// Single throws if a screen has no bar or several, so this may be asked just of screens that
    /// have exactly one.
    /// </summary>
    static Vector3 PlaceOf(UIScreenWithoutIntent screen) => screen.Object.Below<CoinsBalanceBar>().Single().FlyingCoinsTarget.WorldPosition;
}

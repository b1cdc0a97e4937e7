using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles.Tests;

public class CoinBarTests
{
    [Fact]
    public void Of_several_screens_with_coins_only_the_uppermost_shows_them()
    {
        using var game = new RunningGame((_, level) => level == 7);
        game.OpenLevel();
        game.Get<IInventory>().Add("coins", 100);
        game.LoseLevel();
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
            for (var time = 0.0; time <= seconds; time += 0.02)
            {
                var seen = Assert.Single(game.FindAll<CoinsBalanceBar>(), bar => bar.Object.Get<UiGroup>()!.Alpha > 0);
                Assert.Equal(game.TopScreen, seen.Object.Above<UIScreenWithoutIntent>());
                game.Frame(0.02);
            }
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
        Assert.Equal(PlaceOf(result), PlaceOf(game.TopScreen));

        static Vector3 PlaceOf(UIScreenWithoutIntent screen) => screen.Object.Below<CoinsBalanceBar>().Single().Object.WorldPosition;
    }
}

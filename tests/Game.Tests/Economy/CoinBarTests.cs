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
}

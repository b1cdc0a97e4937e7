/*
 * Checks that the screen that waits for levels stays open until they arrive and then closes
 * itself, with or without a popup on top. The levels are held back for two seconds, then given
 * through the chapter manager.
 */
using Halvark.UI;

namespace Tiles.Tests;

public class LevelDownloadingScreenTests
{
    [Theory]
    [InlineData(false)]
    // What lies on top belongs to the player.
    [InlineData(true)]
    public void The_wait_for_levels_ends_with_their_arrival_and_closes_nothing_else(bool isCovered)
    {
        using var game = new RunningGame();
        var screen = game.Screens.Push<LevelDownloadingScreen>();
        game.Advance(1);
        Assert.False(screen.CloseTask.IsCompleted);
        if (isCovered) game.Screens.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent());
        game.Advance(1);

        var levels = game.Get<ITileGameChapterLevelManager>();
        levels.ChaptersConfigUrl = "resources://BuiltInLevels/config";
        levels.Update();
        game.Advance(1);
        // The popup has to be still there after the arrival. It is closed by hand, since only then
        // can the home screen be on top.
        if (isCovered)
        {
            Assert.IsType<ShopErrorPopup>(game.TopScreen);
            game.TopScreen.Close();
            game.Advance(1);
        }

        Assert.True(screen.CloseTask.IsCompleted);
        Assert.IsType<HomeScreen>(game.TopScreen);
    }
}

namespace Tiles.Tests;

public class LevelDownloadingScreenTests
{
    [Fact]
    public void The_wait_for_levels_ends_with_their_arrival()
    {
        using var game = new RunningGame();
        var screen = game.Screens.Push<LevelDownloadingScreen>();
        game.Advance(1);
        Assert.False(screen.CloseTask.IsCompleted);

        var levels = game.Get<ITileGameChapterLevelManager>();
        levels.ChaptersConfigUrl = "resources://BuiltInLevels/config";
        levels.Update();
        game.Advance(1);
        Assert.True(screen.CloseTask.IsCompleted);
        Assert.IsType<HomeScreen>(game.TopScreen);
    }
}

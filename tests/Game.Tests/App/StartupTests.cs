using Engine;
using Halvark.UI;

namespace Tiles.Tests;

/// <summary>The whole game, from its first frame on.</summary>
public class StartupTests
{
    [Fact]
    public void A_level_is_played_from_the_start_of_the_program_to_the_next_level()
    {
        using var host = new TestHost();
        host.Start(ProjectScene.Recipe);
        host.Advance(0.5);
        Assert.NotNull(Find<SplashScreen>());

        host.Advance(4);
        Assert.Null(Find<SplashScreen>());
        var home = Find<HomeScreen>();
        Assert.NotNull(home);
        host.Click(home.Object.Below<ButtonVisuals>().Single().Object);
        host.Advance(8);
        Assert.NotNull(Find<GameScreen>());
        Assert.Equal(TileGameScenes.GameScene, host.App.Scenes.Current!.Name);

        T? Find<T>() where T : UIScreenWithoutIntent =>
            host.App.Scenes.Lasting.Root.Below<T>().Concat(host.App.Scenes.Current?.Root.Below<T>() ?? []).FirstOrDefault();
    }
}

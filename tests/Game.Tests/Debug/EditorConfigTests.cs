using Engine;
using Halvark;

namespace Tiles.Tests;

public class EditorConfigTests
{
    [Fact]
    public void Launch_arguments_change_the_save_and_bring_a_built_in_level()
    {
        using var host = new TestHost();
        SeenTutorials.Remember(host);
        host.App.Preferences.Set("item", "of an earlier run");
        var arguments = new Dictionary<string, string> { ["start_from_level"] = "40", ["level_type"] = "goals_stacks", ["network"] = "off", ["reset_powerups"] = "" };
        Plugins.Registered["com.halvark.commandline.CommandLine"] = new() { ["get"] = a => arguments.GetValueOrDefault((string)a[0]!) };
        host.Start(ProjectScene.Recipe);
        host.Advance(4);

        var map = host.App.Scenes.Current!.Container;
        Assert.Equal((39, false), (map.Get<IRecords>().MaxLevelNumberWon, map.Get<INetworkStateProvider>().IsConnected));
        Assert.DoesNotContain(map.Get<PowerUpsUnlockerProvider>().AllUnlockers, unlocker => ((PowerUpUnlocker)unlocker).WasUnlocked);
        Assert.True(host.App.Preferences.Has("item"));

        map.Get<MapGame>().PlayNextNewLevel("Map", "");
        host.Advance(6);
        var game = host.App.Scenes.Current!.Container.Get<IGameModel>();
        Assert.Equal((40, LevelType.Goals), (game.LevelNumber, game.Game!.LevelType));
        Assert.Contains(game.Level!.IterateFromTopToBottom(), cell => cell.TileType == TileType.Stack);

        using var anew = host.Restart();
        Plugins.Registered["com.halvark.commandline.CommandLine"] = new() { ["get"] = a => a[0] is "clear_save" ? "" : null };
        anew.Start(ProjectScene.Recipe);
        Assert.Equal((0, false), (anew.App.Scenes.Lasting.Container.Get<IRecords>().MaxLevelNumberWon, anew.App.Preferences.Has("item")));
    }
}

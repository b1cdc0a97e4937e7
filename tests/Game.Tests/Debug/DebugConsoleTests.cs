/*
 * Runs one game to check the debug console: it is absent until DebugConsoleActivator puts it among
 * the lasting scenes, and then shows a single button that opens the log. The local functions
 * search the scene afresh at each call, so they see what is shown at that moment.
 */
using Engine;

namespace Tiles.Tests;

public class DebugConsoleTests
{
    [Fact]
    public void Testers_read_the_newest_lines_of_all_threads_over_the_game_and_players_none()
    {
        using var game = new RunningGame();
        Assert.Empty(Consoles());
        new DebugConsoleActivator(Fake.Of<IGameServer>(true)).Initialize();
        var console = Consoles().Single();
        for (var i = 0; i < 200; i++) Log.Info($"old {i}");
        var worker = new Thread(() => Log.Error("lost"));
        worker.Start();
        // Join makes sure the error is logged after the 200 infos, so it has to be the first line
        // when the newest come first. The count in "Log 1" takes in the error and not the infos.
        worker.Join();
        game.Advance(0.1);
        Assert.Contains("Log 1", Texts());

        game.Click(console.Object.Below<Button>().Single(button => button.Object.IsShown).Object);
        game.Advance(0.1);
        Assert.Equal("Error: lost", Texts().First());
        Assert.DoesNotContain("Info: old 0", Texts());

        game.Click(console.Object.Below<Button>().Single(button => button.Object.Name == "Close").Object);
        game.Advance(0.1);
        Assert.Equal(["Log"], Texts());

        // Of the log and what lies below it, the back key closes the log.
        game.Click("Settings");
        game.Click(console.Object.Below<Button>().Single(button => button.Object.IsShown).Object);
        game.Press(Key.Escape);
        Assert.Equal(["Log"], Texts());
        Assert.IsType<SettingsScreen>(game.TopScreen);
        game.Press(Key.Escape);
        Assert.IsType<HomeScreen>(game.TopScreen);

        IEnumerable<DebugConsole> Consoles() => App.Current.Scenes.Lasting.Root.Below<DebugConsole>();

        IEnumerable<string> Texts() => console.Object.Below<Label>().Where(label => label.Object.IsShown).Select(label => label.Text);
    }
}

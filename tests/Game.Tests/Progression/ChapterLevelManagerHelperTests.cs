/*
 * Checks how a TileGameChapterLevelManagerHelper links the player's records, the remote
 * configuration and the server's answers to the chapter level manager. Each test builds its own
 * helper over the fields, changes the records, the configuration or the server's answer, and then
 * looks at what the helper or the manager reports. xUnit creates the class anew for each test, so
 * these fields do not carry over from one to the next.
 */
using System.Text;
using Engine;
using Halvark;

namespace Tiles.Tests;

public class ChapterLevelManagerHelperTests : IDisposable
{
    readonly TestHost host = new();
    readonly TileGameChapterLevelManager manager = new(FileDownloader.Instance);
    readonly Records records = new();
    readonly FakeRemoteConfig remote = new();

    public ChapterLevelManagerHelperTests()
    {
        host.Frame(1);
        _ = new TileGameConfig(remote);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_built_in_levels_are_there_once_the_experiment_is_decided()
    {
        // Until the experiment has its variant, the helper reports all levels as passed, although
        // the records hold no win.
        var helper = new TileGameChapterLevelManagerHelper(records, manager, new TileGameServer(SDK.GameServer));
        Assert.True(helper.AllLevelsPassed);

        ClientExperimentVariantSelector.Instance.InitWithVariant();

        Assert.False(helper.AllLevelsPassed);
        records.MaxLevelNumberWon = manager.ChaptersConfig!.LevelsCount;
        Assert.True(helper.AllLevelsPassed);
    }

    [Fact]
    public void Levels_are_downloaded_some_way_ahead_of_the_player()
    {
        var helper = new TileGameChapterLevelManagerHelper(records, manager, new TileGameServer(SDK.GameServer));
        records.MaxLevelNumberWon = 37;
        // Without a configured distance the helper looks 100 levels ahead: 37 + 100 = 137.
        Assert.Equal(137, helper.DownloadTillLevelNumber);

        // Here 37 + 2147483647 would overflow an int and turn negative, so the result has to stop
        // at int.MaxValue.
        remote.Update("""{"min_levels_downloaded":2147483647}""");
        Assert.Equal(int.MaxValue, helper.DownloadTillLevelNumber);

        // Sends a configuration without the distance, so that the maximum expected below comes
        // from the override.
        remote.Update("{}");
        TileGameConfig.EnablePlayEveryLevelOverride.Value = true;
        Assert.Equal(int.MaxValue, helper.DownloadTillLevelNumber);
    }

    [Theory]
    [InlineData("""{"chapter_set":{"url":"https://levels.example/config.json"}}""", "https://levels.example/config.json")]
    [InlineData("{}", null)]
    public void The_server_tells_where_the_chapters_are(string configs, string? url)
    {
        var server = GameServerConfig.LoadDefault()!.ServerUrl;
        host.Web.On("POST", $"{server}/api/v4/install_init", _ =>
            new(WebResult.Success, 200, Encoding.UTF8.GetBytes($$"""{"token":"t","settings":{},"configs":{{configs}}}"""), null));
        _ = new TileGameChapterLevelManagerHelper(records, manager, new TileGameServer(SDK.GameServer));

        SDK.GameServer.Init();
        host.Advance(1);

        Assert.Equal(url, manager.ChaptersConfigUrl);
        Assert.True(SDK.GameServer.InitCallTask.IsCompleted);

        // The levels of a run stay the same.
        host.Web.On("POST", $"{server}/api/v4/init", _ => WebAnswer.Received(200, """{"configs":{"chapter_set":{"url":"https://levels.example/later.json"}}}"""));
        SDK.GameServer.ForceReinit();
        host.Advance(2);
        // Holds for both rows: after "{}" the URL stays null, even though the second answer names
        // one.
        Assert.Equal(url, manager.ChaptersConfigUrl);
    }
}

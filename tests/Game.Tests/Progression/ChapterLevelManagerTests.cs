/*
 * Runs the chapter level manager against a fake web and real files. The constructor resolves the
 * built-in configuration, which has id 1; the tests then serve one with id 7 and its packs, run
 * Update to its end and look at which configuration is in effect and where the levels come from.
 * Some tests damage or delete the downloaded files in between, and some create a second manager to
 * stand for the next start of the game, which finds what the first one left on disk.
 */
using Engine;
using Halvark;
using Tiles.ChapterManagement;

namespace Tiles.Tests;

public class ChapterLevelManagerTests : IDisposable
{
    const string ConfigUrl = "https://levels.example/config.json";

    readonly TestHost host = new(new() { ExpectsExceptions = true });
    /// <summary>
    /// With a limit of 2, a pack that starts at level 3 is out of reach until a test raises the
    /// number.
    /// </summary>
    readonly TileGameChapterLevelManager manager = new(FileDownloader.Instance) { ChaptersConfigUrl = ConfigUrl, DownloadTillLevelNumber = 2 };
    int eventsRaised;

    public ChapterLevelManagerTests()
    {
        // Attached before the built-in configuration is resolved. Tests in which no new
        // configuration takes effect expect a count of 0, so resolving the built-in one must not
        // raise the event.
        manager.ChaptersConfigLoaded += () => eventsRaised++;
        manager.ResolveCurrentConfig();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Every_built_in_level_can_be_played_without_a_network()
    {
        host.Complete(manager.Update());

        var levels = Enumerable.Range(1, manager.ChaptersConfig!.LevelsCount).Select(number => TestLevels.Converter.ConvertFromLevelConfig(manager.GetLevelConfig(number))).ToList();

        Assert.True(manager.ChaptersConfig.IsValid());
        Assert.All(levels, level => Assert.True(level!.IsValid));
        // The icons of a level have to fill its cells exactly: the counts of all icons add up to
        // the number of cells that can carry one.
        Assert.All(levels, level => Assert.Equal(level!.CountCellsSupportingTileIcons(), level.TileIcons.Sum(icon => icon.Count)));
        Assert.False(manager.DoesLevelExist(levels.Count + 1));
    }

    [Fact]
    public void A_new_configuration_takes_effect_once_the_packs_in_reach_are_there()
    {
        // Only the pack of levels 1 and 2 is served. The one that starts at 3 lies beyond the
        // limit of 2, so its absence must not hold the configuration back.
        ServeConfig((1, 2), (3, 4));
        ServePack(1, Levels(1, 2));

        host.Complete(manager.Update());
        Assert.Equal((7, 1), (manager.ChaptersConfigId, eventsRaised));
        Assert.Equal(2, manager.GetLevelConfig(2)!.Id);
        // The new configuration is in effect, but the pack of level 3 is not there yet, so the
        // built-in level stands in for it.
        Assert.True(IsBuiltIn(3));
        Assert.True(manager.DoesLevelExist(4));

        ServePack(3, Levels(3, 2));
        // Raising the limit to 3 brings the whole pack into reach, so level 4 arrives along with
        // level 3.
        manager.DownloadTillLevelNumber = 3;
        host.Complete(manager.Update());
        Assert.False(IsBuiltIn(4));
        // The event belongs to the change of configuration; a further pack for the same one does
        // not raise it again.
        Assert.Equal(1, eventsRaised);
        // One request each for the configuration, pack 1 and pack 3: the second update fetches
        // nothing that is already there.
        Assert.Equal(3, host.Web.Requests.Count);

        // This manager has no URL and runs no update, so a level without a name can only come from
        // the files of the first one.
        var nextRun = new TileGameChapterLevelManager(FileDownloader.Instance);
        nextRun.ResolveCurrentConfig();
        Assert.Null(nextRun.GetLevelConfig(3)!.Name);
    }

    /// <summary>
    /// The pack has to hold levels 1 and 2. The rows give it no content, one level too few, an
    /// empty second line and a second line that is no JSON.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{\"id\":1}\n")]
    [InlineData("{\"id\":1}\n\n")]
    [InlineData("{\"id\":1}\nno level\n")]
    public void A_pack_that_is_damaged_is_downloaded_again(string damaged)
    {
        ServeConfig((1, 2));
        ServePack(1, damaged);

        host.Complete(manager.Update());
        // The configuration itself arrived intact, yet it must not take effect while a pack in
        // reach is unusable.
        Assert.Equal((1, 0), (manager.ChaptersConfigId, eventsRaised));
        Assert.NotNull(manager.GetLevelConfig(1));

        ServePack(1, Levels(1, 2));
        // The test allows two updates for the damaged pack to be replaced.
        host.Complete(manager.Update());
        host.Complete(manager.Update());
        Assert.Equal(7, manager.ChaptersConfigId);
        Assert.Equal(2, manager.GetLevelConfig(2)!.Id);
    }

    [Fact]
    public void A_pack_that_another_program_holds_for_a_moment_is_waited_for()
    {
        ServeConfig((1, 2));
        ServePack(1, Levels(1, 2));
        host.Complete(manager.Update());

        // FileShare.None keeps others from opening the file until the thread disposes the stream
        // after about 150 ms. The check below has to wait that long; giving up at once would
        // return the built-in level.
        var scanner = new FileStream(FileDownloader.Instance.LocalFilenameForUrl(PackUrl(1)), FileMode.Open, FileAccess.Read, FileShare.None);
        // A thread of its own: on a busy machine a timer comes too late.
        new Thread(() =>
        {
            Thread.Sleep(150);
            scanner.Dispose();
        }).Start();
        Assert.False(IsBuiltIn(2));
    }

    /// <summary>
    /// Null stands for a deleted file, the other rows for one with the wrong content.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("damaged\ndamaged")]
    public void Built_in_levels_are_played_until_a_lost_pack_is_downloaded_again(string? damaged)
    {
        ServeConfig((1, 2));
        ServePack(1, Levels(1, 2));
        host.Complete(manager.Update());
        Assert.False(IsBuiltIn(2));

        var path = FileDownloader.Instance.LocalFilenameForUrl(PackUrl(1));
        if (damaged == null) File.Delete(path);
        else File.WriteAllText(path, damaged);
        // Asked twice, because the first call meets the lost pack and the second must still get a
        // built-in level.
        for (var i = 0; i < 2; i++) Assert.True(IsBuiltIn(2));

        host.Complete(manager.Update());
        Assert.False(IsBuiltIn(2));
    }

    [Fact]
    public void Without_its_downloads_and_without_a_server_the_game_has_its_built_in_levels()
    {
        // A server that hands out the same packs as are built in.
        var builtIn = JSON.DeserializeFromResources<TileGameChaptersConfig>("BuiltInLevels/config")!;
        foreach (var pack in builtIn.LevelPackConfigs!)
        {
            // The text has to be read before FileUrl is replaced, since the local path is derived
            // from it. The other fields of the pack stay as they are built in, including its hash.
            var text = File.ReadAllText(FileDownloader.Instance.LocalFilenameForUrl(pack.FileUrl));
            pack.FileUrl = PackUrl(pack.From);
            ServePack(pack.From, text);
        }

        Serve(ConfigUrl, JSON.Serialize(builtIn));
        manager.DownloadTillLevelNumber = int.MaxValue;
        host.Complete(manager.Update());
        // Takes away all downloads at once. The next manager has no URL either, so each level it
        // returns must come from the built-in files.
        Directory.Delete(FileDownloader.Instance.DownloadPath, recursive: true);

        var nextRun = new TileGameChapterLevelManager(FileDownloader.Instance);
        nextRun.ResolveCurrentConfig();
        Assert.All(Enumerable.Range(1, nextRun.ChaptersConfig!.LevelsCount), number => Assert.NotNull(nextRun.GetLevelConfig(number)));
    }

    [Fact]
    public void A_configuration_cannot_name_a_file_of_the_player()
    {
        var file = Path.Combine(host.App.Files.DataFolder, "letter.txt");
        host.App.Files.Write(file, "Dear Anna");
        // Puts a path on the player's disk where the pack's URL belongs. The update must neither
        // change nor delete that file, and the configuration must not take effect.
        Serve(ConfigUrl, Config((1, 2)).Replace(PackUrl(1), file));

        host.Complete(manager.Update());

        Assert.Equal("Dear Anna", File.ReadAllText(file));
        Assert.Equal(1, manager.ChaptersConfigId);
    }

    [Fact]
    public void A_built_in_file_that_is_no_pack_stays()
    {
        // This address leads to a file that exists among the game's content but holds no levels.
        // Rejecting it as a pack must not delete it.
        Serve(ConfigUrl, Config((1, 2)).Replace(PackUrl(1), "resources://BuiltInLevelConfigs"));
        host.Complete(manager.Update());

        Assert.True(File.Exists(host.App.Content.File("BuiltInLevelConfigs")));
        Assert.Equal(1, manager.ChaptersConfigId);
    }

    /// <summary>
    /// The rows are broken JSON, valid JSON without chapters, and a deleted file.
    /// </summary>
    [Theory]
    [InlineData("{")]
    [InlineData("{}")]
    [InlineData(null)]
    public void A_damaged_configuration_gives_way_to_the_built_in_one(string? damaged)
    {
        ServeConfig((1, 2));
        ServePack(1, Levels(1, 2));
        host.Complete(manager.Update());
        var path = FileDownloader.Instance.LocalFilenameForUrl(ConfigUrl);
        if (damaged == null) File.Delete(path);
        else File.WriteAllText(path, damaged);

        // Gets the same URL as the first manager, so that its update can fetch the configuration
        // again after the built-in one has stood in.
        var nextRun = new TileGameChapterLevelManager(FileDownloader.Instance) { ChaptersConfigUrl = ConfigUrl };
        nextRun.ResolveCurrentConfig();
        Assert.Equal(1, nextRun.ChaptersConfigId);
        Assert.NotNull(nextRun.GetLevelConfig(1));

        host.Complete(nextRun.Update());
        Assert.Equal(7, nextRun.ChaptersConfigId);
    }

    [Fact]
    public void A_page_in_place_of_the_configuration_is_not_kept()
    {
        // The request succeeds with status 200, so only the content shows that this is no
        // configuration. If the page were kept as a finished download, the update below would not
        // get the real one.
        Serve(ConfigUrl, "<html>Please log in to this network</html>");
        host.Complete(manager.Update());
        Assert.Equal(1, manager.ChaptersConfigId);

        ServeConfig((1, 2));
        ServePack(1, Levels(1, 2));
        host.Complete(manager.Update());
        Assert.Equal(7, manager.ChaptersConfigId);
    }

    [Fact]
    public void Two_updates_at_once_download_everything_once()
    {
        ServeConfig((1, 2));
        ServePack(1, Levels(1, 2));

        // Both updates are started before the host completes either. The two requests expected are
        // the configuration and its one pack.
        host.Complete(Task.WhenAll(manager.Update(), manager.Update()));

        Assert.Equal((7, 1, 2), (manager.ChaptersConfigId, eventsRaised, host.Web.Requests.Count));
    }

    [Fact]
    public void Rewards_keep_their_levels_when_an_earlier_pack_is_damaged()
    {
        manager.DownloadTillLevelNumber = 6;
        // The packs are listed out of order on purpose, while the rewards are expected in the
        // order of the levels.
        ServeConfig((5, 6), (1, 2), (3, 4));
        ServePack(1, "{\"id\":1}\n{\"id\":2,\"rewards\":[{}]}\n");
        ServePack(3, Levels(3, 2));
        ServePack(5, "{\"id\":5,\"rewards\":[{}]}\n{\"id\":6}\n");
        host.Complete(manager.Update());
        File.WriteAllText(FileDownloader.Instance.LocalFilenameForUrl(PackUrl(3)), "damaged");

        // Level 5 gets its number from the start of its pack. Counting on from the levels that
        // could be read would give a lower number, because the damaged pack 3 yields none.
        Assert.Equal([2, 5], manager.GetLevelsWithRewards().Select(level => level.LevelNumber));
        File.Delete(FileDownloader.Instance.LocalFilenameForUrl(PackUrl(3)));
        // A missing pack, unlike a damaged one, ends the list: level 5 is left out although only
        // pack 3 was deleted.
        Assert.Equal([2], manager.GetLevelsWithRewards().Select(level => level.LevelNumber));
    }

    [Fact]
    public void Only_a_pack_that_a_player_needs_is_missed()
    {
        ServeConfig((1, 2), (3, 4));
        ServePack(1, Levels(1, 2));
        host.Complete(manager.Update());
        // Going through the rewards also meets the gap at level 3, but nobody is about to play
        // that level, so no warning may appear.
        manager.GetLevelsWithRewards();
        manager.GetLevelConfig(2);
        Assert.DoesNotContain(host.Log, line => line.Kind == LogKind.Warning);
        manager.GetLevelConfig(3);
        Assert.Contains(host.Log, line => line.Kind == LogKind.Warning);
    }

    /// <summary>Only those have names.</summary>
    bool IsBuiltIn(int levelNumber) => manager.GetLevelConfig(levelNumber)!.Name != null;

    static string PackUrl(int from) => $"https://levels.example/{from}.json";

    /// <summary>
    /// A pack has one JSON object per line: Levels(3, 2) gives the lines for ids 3 and 4, each with
    /// a line break at its end.
    /// </summary>
    static string Levels(int from, int count) => string.Concat(Enumerable.Range(from, count).Select(id => $"{{\"id\":{id}}}\n"));

    /// <summary>
    /// Makes a single chapter that reaches up to the highest To, so packs without gaps give a valid
    /// configuration in whatever order they are passed.
    /// </summary>
    static string Config(params (int From, int To)[] packs) => JSON.Serialize(new TileGameChaptersConfig
    {
        Id = 7,
        Chapters = [new() { LevelsCount = packs.Max(pack => pack.To), Config = new() }],
        LevelPackConfigs = [.. packs.Select(pack => new LevelPackConfig { From = pack.From, To = pack.To, Hash = $"{pack.From}", FileUrl = PackUrl(pack.From) })],
    });

    void ServeConfig(params (int From, int To)[] packs) => Serve(ConfigUrl, Config(packs));

    void ServePack(int from, string text) => Serve(PackUrl(from), text);

    /// <summary>
    /// Tests call this again for the same URL to change what the server answers from then on.
    /// </summary>
    void Serve(string url, string text) =>
        host.Web.On("GET", url, _ => new(WebResult.Success, 200, System.Text.Encoding.UTF8.GetBytes(text), null));
}

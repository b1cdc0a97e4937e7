/*
 * Exercises what is downloaded as asset bundles: chapter themes, category looks, scrapbook
 * pictures and event screens. Most tests announce bundle ids with Offer, answer their addresses
 * with Serve, let the host run and then ask a provider for the result. The host and the bundle
 * manager are shared by the helpers and made anew for each test. An id that is offered but not
 * served acts as a download that never succeeds, which several tests rely on.
 */
using Engine;
using Engine.Tests;
using Halvark;
using Halvark.UI;

namespace Tiles.Tests;

public sealed class AssetBundlesTests : IDisposable
{
    const string Server = "https://files.invalid/";
    /// <summary>
    /// NAME is replaced with a screen name where a test needs several trees. Where it is left as it
    /// is, it shows that the prefab came out of the bundle.
    /// </summary>
    const string Screen = """{"name": "NAME", "components": [{"type": "Intro"}]}""";

    readonly TestHost host = new(new() { ExpectsExceptions = true });
    readonly AssetBundleManager manager = new() { AutoDownload = false };

    public AssetBundlesTests()
    {
        host.Frame(0);
        // The trees in Screen name their component "Intro", so this must be registered before such
        // a bundle is read.
        host.App.DataTypes.Add("Intro", _ => new LiveOpsEventIntroOverlayScreen());
    }

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(4, 6)]
    [InlineData(9, 10)]
    [InlineData(99, 2)]
    public void The_looks_of_the_next_chapters_are_downloaded_ahead(int level, int expected)
    {
        // Nothing is served here, so the expected figures count web requests sent, not bundles
        // that arrived.
        Offer([.. Enumerable.Range(0, 10).Select(index => $"theme{index}")]);
        var updates = 0;
        var records = new Records();
        // The last two chapters have a theme that was not offered and no theme at all. Neither may
        // lead to a log line about a missing config entry.
        var chapters = new Chapters([.. Enumerable.Range(0, 10).Select(index => $"theme{index}"), "builtIn", null]);
        new ProgressionMapAssetBundles(chapters, records, manager).AssetBundlesUpdated += () => updates++;

        // Each chapter has one level, so for level 4 three levels are won and the player stands in
        // the fourth chapter, theme3.
        records.MaxLevelNumberWon = level - 1;
        host.Advance(1);
        Assert.Equal((expected, 1), (host.Web.Requests.Count, updates));
        chapters.Load();
        Assert.DoesNotContain(host.Log, line => line.Text.Contains("is not present in config"));
    }

    [Fact]
    public void The_look_of_a_place_replaces_the_built_in_one_when_it_arrives()
    {
        BundleTypes.Register(host.App.DataTypes);
        Offer("moon");
        var picture = Packed.Picture(8, 8, new(1, 0, 0));
        Serve("moon", ("pictures/red.png", picture), ("records/ThemeAsset.json", """
            {"type": "ThemeAsset", "land": "wave", "colors": ["#FF0000", "#00FF00"], "things": ["tree", "ufo"], "landmarks": ["red", "red"],
             "background": "red", "thumbnail": "red"}
            """));
        var chapters = new Chapters(["moon", "harbour"]);
        var themes = new AssetBundlesThemeAssetsProvider(BuiltInThemes.All, chapters, manager);
        var (moon, harbour) = (chapters.ChaptersConfig!.Chapters![0], chapters.ChaptersConfig.Chapters[1]);
        // Until its bundle is there, the moon chapter borrows the built-in harbour theme instead
        // of getting none.
        Assert.Equal(("harbour", "harbour", false), (themes.GetThemeForChapter(moon).Name, themes.GetThemeForChapter(harbour).Name, themes.CheckNewThemesLoaded()));

        host.Complete(manager.DownloadBundle("moon"));
        // The first check reports the new theme and uses the news up, so the second one says
        // false.
        Assert.Equal((true, false), (themes.CheckNewThemesLoaded(), themes.CheckNewThemesLoaded()));
        var theme = themes.GetThemeForChapter(moon);
        // The theme carries the general asset name, not "moon". Colour 1 is the second in the
        // record, #00FF00, hence (0, 1, 0).
        Assert.Equal((ThemeAsset.AssetName, Land.Wave, new Color(0, 1, 0)), (theme.Name, theme.Land.Sheet, theme.Land.At(1)));
        Assert.Single(theme.SegmentPrefab!.Sample.Layers[0].Elements);
    }

    /// <summary>One that never comes does not keep the others.</summary>
    [Fact]
    public void The_look_of_a_category_comes_in_its_time()
    {
        BundleTypes.Register(host.App.DataTypes);
        Offer("lost", "coast");
        var looks = new CategoryAssetProvider(manager, TileGameCategoryBundle.BuiltIn);
        // Three cases fall back to the built-in look at first: "lost" is offered but never served,
        // "coast" is served only later, and "unknown" is not offered. Asking twice for "lost" must
        // do no harm either.
        foreach (var id in (string[])["lost", "lost", "coast", "unknown"]) Assert.Same(TileGameCategoryBundle.BuiltIn, looks.GetCategoryBundle(id));
        Serve("coast", ("pictures/red.png", Packed.Picture(8, 8, new(1, 0, 0))), ("records/TileGameCategoryBundle.json", """
            {"type": "TileGameCategoryBundle", "categoryImage": "red", "backgroundColor": "#FF0000"}
            """));

        // The time must be long enough for "coast" to arrive although "lost", asked for before it,
        // fails.
        host.Advance(15);
        Assert.Equal(new Color(1, 0, 0), looks.GetCategoryBundle("coast").BackgroundColor);
        Assert.Same(TileGameCategoryBundle.BuiltIn, looks.GetCategoryBundle("lost"));
    }

    /// <summary>In the second case a power cut has left the bundle, but not that it is to stay.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_pictures_of_a_scrapbook_stay_when_the_server_drops_them(bool wasThere)
    {
        BundleTypes.Register(host.App.DataTypes);
        Offer("coast", "shells");
        // The record lists a picture "lost" that is not packed; the asset must load all the same.
        Serve("coast", ("pictures/pier.png", Packed.Picture(8, 8, new(1, 0, 0))), ("records/DailyChallengeAsset.json", """
            {"type": "DailyChallengeAsset", "background": "pier", "pictures": ["pier", "lost"]}
            """));
        if (wasThere) host.Complete(manager.DownloadBundle("coast"));
        var scrapbooks = new ScrapbookEventManager(manager);
        // The object is made for what it does with the two arguments, so it has to exist before
        // the init call is handled.
        _ = new DailyChallengeAssetBundles(scrapbooks, manager);
        scrapbooks.DebugAddEvent(new() { Id = 1, AssetBundleMain = "coast", Config = new() { TileIconsAssetBundleKey = "shells" } });
        var assets = new DailyChallengeAssetProviderAssetBundles(manager);
        Assert.Equal(wasThere, assets.GetDailyChallengeAsset("coast") != null);

        host.Complete(scrapbooks.HandleInitCall(new() { Configs = new() { ["progression_events"] = new() { Url = Server } } }));
        host.Advance(2);
        Assert.Equal("pier", assets.GetDailyChallengeAsset("coast")!.GetPictureSprite("pier")!.Name);
        // Both bundles named by the event are noted as lasting, even "shells", which is offered
        // but never served.
        Assert.Equal(["coast", "shells"], SimpleStorage.Instance.Load<string[]>("persistent_asset_bundles")!);
    }

    [Fact]
    public void A_scrapbook_is_announced_in_its_own_look()
    {
        BundleTypes.Register(host.App.DataTypes);
        Offer("coast");
        // The record's popup "News" names the tree trees/News.json, and inside that tree the
        // description points to the child with the id "text". All three names must agree.
        Serve("coast", ("records/DailyChallengeAsset.json", """{"type": "DailyChallengeAsset", "popup": "News"}"""), ("trees/News.json", """
            {"name": "News", "components": [{"type": "NewDailyChallengeMessageScreen", "description": "text"}], "children": [
              {"id": "text", "components": [{"type": "Label"}, {"type": "LocalisedLabel"}]},
              {"components": [{"type": "Button", "clicked": "CloseToDc"}]}]}
            """));
        host.Complete(manager.DownloadBundle("coast"));
        var assets = new DailyChallengeAssetProviderAssetBundles(manager);
        var scrapbook = TestScrapbook.Of(new TestScrapbook.FixedClock(DateTime.Now));
        scrapbook.Data.AssetBundleMain = "coast";
        var screens = new UiScreenPrefabProviderFromDailyChallengeAssetBundles(Fake.Of<IDailyChallengeModel>(scrapbook), assets);

        Assert.NotNull(screens.GetPrefabFor<NewDailyChallengeMessageScreen>()!.Create().Description);
        // The bundle names no tree for the reminder, so there is no prefab for it.
        Assert.Null(screens.GetPrefabFor<DailyChallengeReminderScreen>());
    }

    [Fact]
    public void Screens_of_a_themed_event_come_out_of_its_bundle()
    {
        Offer("snow");
        Serve("snow", ("trees/LiveOpsEventIntroOverlayScreen.json", Screen));
        Assert.NotNull(host.Complete(new AssetBundleLoader(manager).LoadAssetBundle("snow")));
        var screens = new UiScreenPrefabProviderFromLiveOpsEventAssetBundles(new(manager));

        Assert.Equal("NAME", screens.GetPrefabFor<LiveOpsEventIntroOverlayScreen>("golden_tiles-snow")!.Name);
        // An id must split at the hyphens into two parts, the kind of event and the bundle.
        // "golden_tiles-snow-2" has three, "race-snow" has a kind for which this bundle holds no
        // screen, and the bundle of "golden_tiles-rain" was never loaded. Each gives null and its
        // own reason in the log.
        foreach (var (id, reason) in new[]
        {
            (" ", "its id is null or empty"), ("golden_tiles-snow-2", "actual length = 3"),
            ("race-snow", "associated with id: race-LiveOpsEventIntroOverlayScreen"), ("golden_tiles-rain", "Corrupted assetBundle detected!"),
        })
        {
            Assert.Null(screens.GetPrefabFor<LiveOpsEventIntroOverlayScreen>(id));
            Assert.Contains(host.Log, line => line.Text.Contains(reason));
        }
    }

    [Fact]
    public void A_bundle_of_an_event_is_checked_before_it_is_published()
    {
        var names = LiveOpsEventAssetBundleLevelExpressEditorConfig.AllAssetsNames;
        var complete = Check([.. names]);
        Assert.True(complete.IsValid());
        // With the first of the expected screens left out, exactly one error is reported.
        Assert.Equal(["component is null."], Check([.. names.Skip(1)]).GetAssetInfo().Errors);

        LiveOpsEventAssetBundleLevelExpressEditorConfig Check(params string[] screens)
        {
            var path = Path.Combine(host.App.Files.DataFolder, "event.bundle");
            // Each call writes to the same path, so the first bundle is judged before the second
            // is written over it.
            File.WriteAllBytes(path, Packed.Bundle([.. screens.Select(name => ($"trees/{name}.json", (object)Screen.Replace("NAME", name)))]));
            return new(host.App.Bundles.Open(path)!);
        }
    }

    /// <summary>
    /// Builds the init answer that makes ids known to the manager: "moon" becomes an entry "moon"
    /// whose url is Server followed by moon. The doubled braces are literal ones in the
    /// interpolated string.
    /// </summary>
    void Offer(params string[] ids) => manager.HandleInitCall(JSON.Deserialize<InitCallResponse>(
        $"{{\"asset_bundle_config\": {{{string.Join(",", ids.Select(id => $"\"{id}\": {{\"url\": \"{Server}{id}\"}}"))}}}}}")!);

    void Serve(string id, params (string Path, object Content)[] files)
    {
        host.Web.On("GET", Server + id, _ => WebAnswer.Received(200, Packed.Bundle(files)));
        // The manifest is asked for beside the bundle and has its own answer, with the CRC on the
        // second line and the hash on the sixth. The hash is the same for each id.
        host.Web.On("GET", Server + id + ".manifest", _ => WebAnswer.Received(200, $"\nCRC: 0\n\n\n\nHash: {new string('a', 32)}\n"));
    }

    /// <summary>
    /// The name matters: the served tree and an expected log text both contain it.
    /// </summary>
    sealed class LiveOpsEventIntroOverlayScreen : UIScreen<EmptyIntent>;

    /// <summary>One level in each chapter.</summary>
    sealed class Chapters : ITileGameChapterLevelManager
    {
        public Chapters(string?[] themes)
        {
            ChaptersConfig = new() { Chapters = [.. themes.Select((theme, index) => new TileGameChapterConfig { Id = index, LevelsCount = 1, Config = new() { Theme = theme } })] };
            // The config is complete once the constructor ends; Load only raises the event for
            // listeners that wait for it.
            ChaptersConfig.Initialize();
        }

        public event Action? ChaptersConfigLoaded;

        public string? ChaptersConfigUrl { get; set; }

        public int DownloadTillLevelNumber { get; set; }

        public int ChaptersConfigId => 1;

        public IFileDownloader FileDownloader => throw new NotSupportedException();

        public TileGameChaptersConfig? ChaptersConfig { get; }

        public void Load() => ChaptersConfigLoaded?.Invoke();

        public Task Update() => Task.CompletedTask;

        public LevelConfig? GetLevelConfig(int levelNumber) => null;

        public LevelConfig? GetBuiltInLevelConfig(int levelNumber) => null;

        public bool DoesLevelExist(int levelNumber) => true;

        public IReadOnlyList<LevelWithRewards> GetLevelsWithRewards() => [];

        public void ResolveCurrentConfig() { }
    }
}

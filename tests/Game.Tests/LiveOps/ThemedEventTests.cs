/*
 * Tests events whose pictures come from an asset bundle. Offer builds a change to the container
 * that serves the bundle on the fake web, tells the asset bundles where it lies, and puts in an
 * event loader fed by the nested Server. Each test starts or restarts a RunningGame with such a
 * change, and the look is recognised by "flake", the only picture in the bundle. A
 * TaskCompletionSource given as the answer holds the events back until the test lets them come,
 * while serverDelay holds back the address of the bundle.
 */
using Engine;
using Engine.Tests;
using Halvark;
using Halvark.LiveOpsClient;
using Halvark.UI;

namespace Tiles.Tests;

/// <summary>Events that bring a look of their own in a bundle.</summary>
public class ThemedEventTests
{
    const string Url = "https://files.invalid/snow";
    /// <summary>
    /// One event without brackets around it, so that several can be joined with commas. Its "snow"
    /// is the key under which Offer gives the address of the bundle.
    /// </summary>
    const string Event = """
        { "event_id": 8, "type_key": "golden_tiles", "start_at": 0, "parameters": { "payload": { "asset_bundle_id_key": "snow" } }, "objectives": [{ "objective": { "id": 1, "objective_goals": [
          { "target": 9, "objective_settings": { "key": "golden_tiles",
            "payload": { "confirmation_popup_enabled": true, "progression_popup": true, "min_amount_golden_tiles": 3, "max_amount_golden_tiles": 3 } } }] } }] }
        """;

    static readonly string[] All = [.. LiveOpsEventAssetBundleGoldenTilesEditorConfig.AllAssetsNames];

    [Fact]
    public void What_a_theme_lacks_looks_as_usual()
    {
        // The bundle has only three of the views, so the intro carries the flake while the bar
        // inside it, whose view is missing, must not.
        using var game = RunningGame.With(Offer("LiveOpsEventIntroOverlayScreen", "LiveOpsEventGameScreenCounter", "TileGoldenFXController"), 15, expectsExceptions: true);
        Assert.IsType<LiveOpsEventIntroOverlayScreen>(game.TopScreen);
        var bar = game.TopScreen.Object.Below<LiveOpsEventProgressBar>().Single().Object;
        Assert.Contains("flake", Pictures(game.TopScreen.Object));
        Assert.DoesNotContain("flake", Pictures(bar));

        game.Click("Close");
        game.Advance(1);
        game.Get<GoldenTileFacade>().ShowProgressionScreen();
        game.Advance(1);
        Assert.IsType<LiveOpsEventProgressionScreen>(game.TopScreen);
        Assert.DoesNotContain("flake", Pictures(game.TopScreen.Object));
        game.Click("Close");

        game.OpenLevel();
        game.Advance(4);
        Assert.Contains("flake", Pictures(game.Find<GoldenTileGameScreenCounter>().Object));
        Assert.Equal("flake", game.Find<TileGoldenFXController>().WrapperRenderer.Sprite!.Name);
    }

    [Fact]
    public void A_theme_that_does_not_come_withholds_its_event_and_keeps_the_progress()
    {
        using var game = RunningGame.With(Offer(All), 15);
        game.Click("Close");
        game.Advance(1);
        // Four of the nine asked for, so the goal stays open and the 4 can be read again at the
        // end.
        Events(game).ClaimCollected(4);

        using var without = game.Restart(change: Offer(null));
        Assert.Null(Events(without).ActiveEvent);
        using var again = without.Restart(change: Offer(All));
        Assert.Equal(4, Events(again).ActiveUnlockedEvent!.ActiveGoal!.Collected);
    }

    /// <summary>The events are there before the game server tells of it.</summary>
    [Fact]
    public void An_event_keeps_its_look_when_its_theme_has_moved()
    {
        using var game = RunningGame.With(Offer(All), 15);
        game.Click("Close");
        game.Advance(1);
        // Nothing is set up to answer at the new address, as Offer serves the bundle only at Url,
        // so the look must come from what was known before the move.
        using var moved = game.Restart(change: Offer(All, Task.CompletedTask, serverDelay: 2, url: "https://files.invalid/new/snow"));
        moved.Advance(4);
        moved.Get<GoldenTileFacade>().ShowProgressionScreen();
        moved.Advance(1);
        Assert.Contains("flake", Pictures(moved.TopScreen.Object));
    }

    /// <summary>The game server tells where the theme lies, and may be slower than the one that offers the events.</summary>
    [Theory]
    [InlineData(5, 8)]
    [InlineData(40, 9)]
    public void A_theme_is_waited_for_a_little(double delay, int expected)
    {
        // The second event has number 9 and no theme, as its key is renamed to "other". With a
        // delay of 5 event 8 still gets its bundle and goes first; with 40 the wait is given up
        // and 9 is played.
        using var game = RunningGame.With(
            Offer(All, Task.CompletedTask, Event + "," + Event.Replace("\"event_id\": 8", "\"event_id\": 9").Replace("asset_bundle_id_key", "other"), serverDelay: delay), 15);
        game.Advance(10);
        Assert.Equal(expected, Events(game).ActiveEvent?.Id);
        Assert.IsType<LiveOpsEventIntroOverlayScreen>(game.TopScreen);
    }

    [Theory]
    [InlineData(false)]
    // On the stack that lies over all scenes.
    [InlineData(true)]
    public void An_event_that_arrives_late_is_introduced_as_soon_as_the_map_is_free(bool isInFront)
    {
        var answer = new TaskCompletionSource();
        using var game = RunningGame.With(Offer(All, answer.Task), 15);
        // The cover has to be up before the answer is set, or the intro would find the map free.
        var cover = (isInFront ? game.Get<TileGameFrontNavigation>() : game.Screens).Push<SimplePopup, SimplePopupIntent>(new());
        answer.SetResult();
        game.Advance(2);
        Assert.DoesNotContain(game.Screens.Stack, screen => screen is LiveOpsEventIntroOverlayScreen);

        cover.Close();
        game.Advance(2);
        Assert.IsType<LiveOpsEventIntroOverlayScreen>(game.TopScreen);
        // Once closed, the intro must not come a second time.
        game.TopScreen.Close();
        game.Advance(2);
        Assert.IsType<HomeScreen>(game.TopScreen);
    }

    [Fact]
    public void A_bar_that_was_made_before_its_event_came_gets_its_look()
    {
        var answer = new TaskCompletionSource();
        using var game = RunningGame.With(Offer(All, answer.Task), 15);
        // The place stays inactive while the event arrives, so the bar must catch up on its look
        // when it is shown.
        var place = new SceneObject("Place") { Active = false };
        game.TopScreen.Object.Add(place);
        game.Get<LiveOpsEventProgressBarFactory>().CreateForMap(game.Get<GoldenTileFacade>(), place);
        answer.SetResult();
        game.Advance(1);
        place.Active = true;
        game.Advance(0.1);
        Assert.Contains("flake", Pictures(place));
    }

    [Theory]
    [InlineData(0, GameCompletionResult.LossRevivable, null)]
    [InlineData(2, GameCompletionResult.LossRevivable, "You would lose golden tiles: 2")]
    [InlineData(2, GameCompletionResult.Loss, "Golden tiles lost: 2")]
    public void A_lost_level_tells_what_it_costs_in_the_event(int collected, GameCompletionResult result, string? told)
    {
        using var game = RunningGame.With(Offer(All), 15);
        game.Click("Close");
        game.Advance(1);
        game.OpenLevel();
        game.Advance(4);
        game.Get<GoldenTileFacade>().Mechanics.IncrementCollectedGoldenTilesOnLevel(collected);
        game.Screens.Push<ResultScreen, ResultIntent>(new() { CompletionResult = result, LevelType = LevelType.Classic, SagaProgressData = new(15, IsRandomMode: false, IsRepeatedLevel: false) });
        game.Advance(1);

        var lost = game.TopScreen.Object.Below<LiveOpsEventResultScreenLoseContent>().SingleOrDefault();
        // With nothing collected there is no such content, and the conditional access turns that
        // into null, which equals the expected null.
        Assert.Equal(told, lost?.Object.Below<Label>().Single().Text);
        if (lost != null) Assert.Contains("flake", Pictures(lost.Object));
    }

    /// <summary>
    /// Hidden images count too, and those without a sprite give null.
    /// </summary>
    static IEnumerable<string?> Pictures(SceneObject tree) => tree.Below<Image>(inactive: true).Select(image => image.Sprite?.Name);

    static LiveOpsEventsManager Events(RunningGame game) => game.Get<GoldenTileFacade>().EventsManager;

    /// <param name="views">What the theme has; null: the bundle does not come.</param>
    static Action<Container> Offer(params string[]? views) => Offer(views, Task.CompletedTask);

    static Action<Container> Offer(string[]? views, Task answer, string events = Event, double serverDelay = 0, string? url = null) => container =>
    {
        var web = (FakeWeb)App.Current.Web;
        // Without views the address leads to a place that Offer sets up no answer for, which is
        // how the bundle fails to come.
        url ??= views == null ? "https://files.invalid/gone" : Url;
        (string, object)[] files =
        [
            ("pictures/flake.png", Packed.Picture(8, 8, new(0, 0, 1))), ("records/look.json", """{"type": "LiveOpsEventLook", "icon": "flake", "goldenTile": "flake"}"""),
            .. (views ?? []).Select(view => ($"trees/{view}.json", (object)$$"""{"type": "{{view}}", "look": "look"}""")),
        ];
        // The bundle holds one picture, one look record that names it, and a tree for each view
        // that points to that record.
        web.On("GET", Url, _ => WebAnswer.Received(200, Packed.Bundle(files)));
        web.On("GET", Url + ".manifest", _ => WebAnswer.Received(200, $"\nCRC: 0\n\n\n\nHash: {new string('a', 32)}\n"));
        SDK.AssetBundles.AutoDownload = false;
        var session = $"{{\"token\": \"t\", \"asset_bundle_config\": {{\"snow\": {{\"url\": \"{url}\"}}}}}}";
        // Without a delay the address is known before the events are loaded; otherwise it arrives
        // in the answer to install_init, serverDelay later.
        if (serverDelay == 0) SDK.AssetBundles.HandleInitCall(JSON.Deserialize<InitCallResponse>(session)!);
        else web.On("POST", $"{GameServerConfig.LoadDefault()!.ServerUrl}/api/v4/install_init", _ => WebAnswer.Received(200, session), serverDelay);
        var loader = new EventLoaderFromLiveOps(new Server(answer, events), new AssetBundleLoader(SDK.AssetBundles));
        loader.Initialize();
        container.Replace(loader);
    };

    sealed class Server(Task answer, string events) : ILiveOpsManager
    {
        public int[]? AbVariantsIds => null;

        public Task<Shop?> LoadLiveOpsShopCatalog() => Task.FromResult<Shop?>(null);

        public async Task<EventsCurrentResponse?> LoadLiveOpsEvents()
        {
            // The loading of events hangs here until the test completes the task.
            await answer;
            return JSON.Deserialize<EventsCurrentResponse>($$"""{ "events": [{{events}}] }""");
        }
    }
}

/*
 * Plays the game at random from a seed, against a late server and a store that may decline or
 * fail. Act does one weighted random thing and then lets some time pass. GoHome and PlayNextLevel
 * afterwards use only what a player could do, and throw with a description of screens and blocks
 * if they get nowhere. Restarts push a new game on a stack, and the top of the stack is the one
 * being played. Server, store and list of deeds are shared by all starts, and each deed is noted
 * before it is done so that a failure can be traced.
 */
using System.Numerics;
using Engine;
using Halvark;
using Halvark.UI;
using Newtonsoft.Json.Linq;

namespace Tiles.Tests;

/// <summary>
/// Does whatever can be done at any moment: presses all there is to see, also under covers and in the first moments of a
/// screen, plays levels, goes away for hours, closes the game and comes back days later.
/// </summary>
sealed class RandomPlayer : IDisposable
{
    /// <summary>
    /// In GoHome a try takes 3 s, so it gives up after 240 s of the game's time. In PlayNextLevel
    /// it is 2 s and 160 s.
    /// </summary>
    const int MostTries = 80;

    readonly LateServer server;
    readonly Random random;
    readonly List<string> done = [];

    /// <summary>All that were started. The first one owns the data.</summary>
    readonly Stack<RunningGame> games = [];

    readonly TestStore store;
    /// <summary>
    /// Replaced in BeforeStart, so gifts go to the object the game was last given.
    /// </summary>
    TestPush push = new();
    /// <summary>
    /// Kept beyond a restart with its id, so the same gift can be opened a second time.
    /// </summary>
    NotificationData? lastGift;

    public RandomPlayer(int seed)
    {
        server = new(seed);
        random = new(seed);
        // Server, random numbers and store have to exist before the game is made, since
        // BeforeStart and AfterStart use them. Checking a payment gives 500 or 422 in a quarter of
        // cases each, otherwise 200.
        store = new() { Decide = DecideLate, Verify = () => random.Next(4) switch { 0 => 500, 1 => 422, _ => 200 } };
        // One player in three is new and begins at level 1 to 4, the others at 5 to 139.
        var isNewPlayer = random.Next(3) == 0;
        games.Push(RunningGame.With(_ => BeforeStart(), isNewPlayer ? random.Next(1, 5) : random.Next(5, 140), isNewPlayer: isNewPlayer));
        AfterStart();
    }

    /// <summary>The last things that were done, for whoever has to find the fault.</summary>
    public string Story => string.Join("\n", done.TakeLast(60));

    RunningGame Game => games.Peek();

    TestHost Host => Game.Host;

    CommonBlock AllButtonsBlock => Game.Get<Blocks>().NavigationButtonBlocks.AllNavigationButtonsBlock;

    /// <summary>
    /// All three conditions hold for each of the screens: "or" belongs to the pattern and binds
    /// closer than "&amp;&amp;".
    /// </summary>
    bool CanBuy => TopScreen is HomeScreen or GameScreen or ResultScreen && ((NavigationScreen)Game.Screens).InputEnabled && !AllButtonsBlock.IsBlocked;

    /// <summary>Above all others, for a player.</summary>
    UIScreenWithoutIntent? TopScreen =>
        Stacks.Select(stack => stack.Stack.LastOrDefault()).FirstOrDefault(screen => screen != null);

    /// <summary>
    /// From front to back, which TopScreen relies on: it takes the last screen of the first stack
    /// that has any. The scene's own stack is left out while no scene or the empty one is loaded.
    /// </summary>
    IEnumerable<INavigation> Stacks =>
        [Game.Get<DailyGiftFrontNavigation>(), Game.Get<TileGameFrontNavigation>(), .. Host.App.Scenes.Current?.Name is TileGameScenes.EmptyScene or null ? Array.Empty<INavigation>() : [Game.Screens]];

    public void Dispose()
    {
        // A stack is walked from the newest to the oldest, so the first game, with the data, goes
        // last.
        foreach (var game in games) game.Dispose();
    }

    public void Act()
    {
        // The limits add up to shares of a thousand: 43 % press something, 30 % play tiles. A case
        // whose condition fails passes its number on to the next ones, so 936 without a running
        // level buys something if CanBuy holds, and is a slow frame otherwise.
        switch (random.Next(1000))
        {
            case < 430:
                PressAnything();
                break;
            case < 500:
                Note("press at random");
                Press(RandomPoint());
                break;
            case < 540:
                Drag();
                break;
            case < 590:
                Note("back key");
                Host.Press(Key.Escape);
                break;
            case < 890:
                PlayTiles();
                break;
            case < 905:
                // Ten to the power of 0 to 5, from one second to almost 28 hours, with seconds as
                // likely as hours.
                var seconds = Math.Pow(10, random.NextDouble() * 5);
                Note($"another window for {seconds:0} s");
                Host.Focus(false);
                // Half the time the window only loses focus and the game is not paused.
                if (random.Next(2) == 0) Host.Pause(true);
                Host.Frame(0.02);
                // The whole absence passes in one frame, as the game sees it on return.
                Host.Frame(seconds);
                Host.Pause(false);
                Host.Focus(true);
                break;
            case < 910:
                Note("sleep");
                // Up to ten hours in one frame, with no word of lost focus or pause before it.
                Host.Frame(random.Next(10 * 3600));
                break;
            case < 915:
                Note("two fingers");
                // The second finger stays down while the first one presses something.
                Host.Press(RandomPoint(), pointer: 1);
                PressAnything();
                Host.Release(pointer: 1);
                break;
            case < 925:
                var (width, height) = (random.Next(200, 2000), random.Next(200, 1200));
                Note($"window of {width} x {height}");
                Host.Resize(width, height);
                break;
            case < 930:
                Note("gift");
                // The note just above has made the list longer, so each new gift gets an id not
                // used before.
                push.Open(lastGift = new($"{done.Count}", null, new() { ["coins"] = "5", ["powerup_undo"] = "1" }));
                break;
            case < 934:
                Restart();
                break;
            // Not before the tiles are dealt.
            case < 940 when Game.Get<IGameModel>().Game is { IsActive: true, IsFinished: false, IsInputEnabled: true } played && TopScreen is GameScreen && !AllButtonsBlock.IsBlocked
                && Game.FindAll<BaseTileView>().Any():
                var wins = random.Next(3) > 0;
                Note(wins ? "win" : "lose");
                if (wins) played.ForceWinGame();
                else played.ForceLoseGame();
                break;
            case < 965 when CanBuy:
                Buy();
                break;
            case < 975 when CanBuy:
                Note("watch an advert for coins");
                TestStore.WatchAd(Game);
                break;
            default:
                Note("slow frame");
                Host.Frame(0.4);
                break;
        }

        // Three times in four the wait is very short, as the cube of 0.5 gives under 0.04 s. The
        // next act then falls into the middle of whatever this one began.
        Host.Advance(random.Next(4) == 0 ? 3 * random.NextDouble() : 0.3 * Math.Pow(random.NextDouble(), 3));
    }

    /// <summary>With what every player can do.</summary>
    public void GoHome()
    {
        // Home has to be seen three times in a row, 3 s apart. Anything that opens in between
        // starts the count again.
        var timesHome = 0;
        for (var tries = 0; tries < MostTries; tries++)
        {
            Host.Advance(3);

            // Prizes may still come.
            timesHome = TopScreen is HomeScreen && Game.Screens.Stack.Count == 1 && !Game.Get<ITileGameAdManager>().IsShowingAd ? timesHome + 1 : 0;
            if (timesHome == 3)
            {
                // By now every flying coin should have landed, so the bar must agree with the
                // inventory.
                Assert.Equal(Game.Get<IInventory>().GetItemCount(InventoryItemIds.Coins), Game.Find<CoinsBalanceBar>().Count);
                return;
            }

            // Only waits, as a press would lead away from home.
            if (timesHome > 0) continue;
            // The back key closes adverts. In the settings of a level the leave button is pressed,
            // and elsewhere the back key takes turns with playing or pressing, for screens that do
            // not heed the key.
            if (Game.Get<ITileGameAdManager>().IsShowingAd) Host.Press(Key.Escape);
            else if (TopScreen is SettingsScreen && Host.App.Scenes.Current!.Name == TileGameScenes.GameScene) Click("settings/leave");
            else if (tries % 2 == 0) Host.Press(Key.Escape);
            else if (TopScreen is GameScreen or PowerUpUnlockScreen or MainTutorialScreen) PlayTiles();
            else PressAnything(onTop: true);
        }

        throw new TestFailure($"No way home. {Describe()}");
    }

    /// <summary>Until a tile lies in the hand.</summary>
    public void PlayNextLevel()
    {
        for (var tries = 0; tries < MostTries; tries++)
        {
            var played = Game.Get<IGameModel>().Game;
            // A move shows that the level was really entered and takes input, not just that its
            // screen opened.
            if (played is { MovesCount: > 0 }) return;
            if (Game.Get<ITileGameAdManager>().IsShowingAd) Host.Press(Key.Escape);
            else if (TopScreen is HomeScreen home) Click(home.Object.Below<ButtonVisuals>().First().Object);
            else if (played != null && TopScreen is GameScreen or PowerUpUnlockScreen or MainTutorialScreen) PlayTiles();
            else if (tries % 2 == 0) Host.Press(Key.Escape);
            else PressAnything(onTop: true);
            Host.Advance(2);
        }

        throw new TestFailure($"No way into the next level. {Describe()}");
    }

    string Describe()
    {
        var blocks = Game.Get<Blocks>();
        // Goes through the properties by reflection, so a block added to Blocks later is reported
        // without a change here.
        var blocked = typeof(Blocks).GetProperties().Where(block => block.GetValue(blocks) is CommonBlock { IsBlocked: true }).Select(block => block.Name)
            .Concat(Enum.GetValues<NavigationButtonType>().Where(type => blocks.NavigationButtonBlocks.GetNavigationButtonBlock(type)!.IsBlocked).Select(type => $"{type}"));
        return $"Screens: {string.Join(", ", Stacks.SelectMany(stack => stack.Stack).Select(screen => screen.GetType().Name))}. "
            + $"Blocked: {string.Join(", ", blocked)}, all buttons: {AllButtonsBlock.IsBlocked}, all tiles: {blocks.TileInputBlocks.AllTilesBlock.IsBlocked}. "
            + $"Game: {Game.Get<IGameModel>().Game?.State}, paused: {Game.Get<GamePause>().IsPaused}.";
    }

    /// <summary>
    /// The screen is the one on top at the time of the call, so a note has to come before its deed.
    /// </summary>
    void Note(string what) => done.Add($"{Host.App.Clock.GetUtcNow():dd HH:mm:ss.ff} {TopScreen?.GetType().Name ?? Host.App.Scenes.Current?.Name}: {what}");

    Vector2 RandomPoint() => new(random.Next(Host.App.Screen.Size.X), random.Next(Host.App.Screen.Size.Y));

    void Press(Vector2 at)
    {
        Host.Press(at);
        // One press in eight is held for up to 0.3 s.
        if (random.Next(8) == 0) Host.Advance(0.3 * random.NextDouble());
        Host.Release();
    }

    /// <summary>Whatever lies over it. Mostly it is a button of the screen on top.</summary>
    void PressAnything(bool onTop = false)
    {
        // Two times in three only the screen on top is searched. Otherwise it is all that lasts
        // and the current scene, including what lies under other screens.
        var places = onTop || random.Next(3) > 0 ? TopScreen is { } top ? [top.Object] : [] : new[] { Host.App.Scenes.Lasting.Root, Host.App.Scenes.Current?.Root };

        // A film or a question lies over all screens.
        if (onTop) places = [.. places, Host.App.Scenes.Lasting.Root];
        // OfType drops the scene's root while none is loaded. The sound players can be pressed too
        // but are no buttons of their own.
        var seen = places.OfType<SceneObject>().SelectMany(place => place.Below<Component>()).Where(it => it is IPressable and not BaseSoundEffectPlayer && it.Object.IsShown).ToList();
        if (seen.Count == 0) return;
        var chosen = seen[random.Next(seen.Count)];
        Note($"press '{chosen.Object.Name}' ({chosen.GetType().Name})");
        Press(Host.MiddleOf(chosen.Object));
    }

    void Click(string name)
    {
        // Does nothing when no such button is shown, so the caller's next try has to go another
        // way. There must be a screen on top.
        if (TopScreen!.Object.Below<HalvarkButton>().FirstOrDefault(button => button.Object.Name == name && button.Object.IsShown) is { } found) Click(found.Object);
    }

    void Click(SceneObject button)
    {
        Note($"press '{button.Name}'");
        Press(Host.MiddleOf(button));
    }

    void Drag()
    {
        Note("drag");
        var (from, to) = (RandomPoint(), RandomPoint());
        Host.Press(from);
        for (var i = 1; i <= 4; i++)
        {
            // Goes a quarter of the way per frame, so the game sees a movement and not a jump.
            Host.Move(Vector2.Lerp(from, to, i / 4f));
            Host.Frame(0.02);
        }

        Host.Release();
    }

    /// <summary>Some in a row, sensibly chosen. A lesson may also ask for its power-up.</summary>
    void PlayTiles()
    {
        if (Game.Get<IGameModel>().Game is not { } played) return;
        if (TopScreen is PowerUpUnlockScreen && random.Next(2) == 0)
        {
            // An empty one would lead out of the lesson, into the shop.
            var taught = Host.App.Scenes.Current!.Root.Below<PowerUpView>().FirstOrDefault(view => TileGameConfig.PowerUpUnlockers.GetUnlocker(view.Type).Level == Game.Get<IGameModel>().LevelNumber);
            if (taught != null) Click(taught.Object);
            return;
        }

        for (var taps = random.Next(1, 8); taps > 0; taps--)
        {
            var open = played.Board.Where(tile => tile.IsSelectable && !tile.IsInteractionBlocked).ToList();
            // A single open tile is taken as it is, since a lesson may leave no other choice.
            // Otherwise TestPlayer picks one, and if it finds none the turn ends.
            if ((open.Count == 1 ? open[0] : TestPlayer.Choose(played)) is not { } tile) return;
            // A tile may have no view at the moment, and then there is nothing to tap.
            if (Host.App.Scenes.Current!.Root.Below<BaseTileView>().FirstOrDefault(view => view.Tile == tile) is not { } view) return;
            Note($"tap {tile.Position}");
            Press(Host.MiddleOf(view.Object));
            Host.Advance(0.02 + 0.3 * random.NextDouble());
            // A tap may have ended the level or opened something, so the rest of the row is
            // dropped.
            if (TopScreen is not (GameScreen or MainTutorialScreen)) return;
        }
    }

    /// <summary>Whoever does not want to wait for the first payment may start another one.</summary>
    void Buy()
    {
        Note("buy");
        TestStore.Buy(Game);
        // One time in three the player waits for the payment and does nothing more.
        if (random.Next(3) == 0) return;
        // DecideLate takes up to 30 s, so after 8 to 9 s the first payment is often still
        // undecided when the second begins.
        Host.Advance(8 + random.NextDouble());
        Host.Press(Key.Escape);
        Host.Advance(random.NextDouble());
        // Asked again, as the screen may have changed in the meantime.
        if (!CanBuy) return;
        Note("buy another");
        TestStore.Buy(Game, random.Next(3) == 0 ? "coins" : "trunk");
    }

    void Restart()
    {
        var (killed, days) = (random.Next(2) == 0, random.Next(4));
        Note($"{(killed ? "killed" : "closed")} for {days} days");
        // The old game stays on the stack below the new one until Dispose.
        games.Push(Game.Restart(killed, later: TimeSpan.FromDays(days)));
        AfterStart();
    }

    /// <summary>The player may be anywhere by then.</summary>
    async Task<PurchaseFailureReason?> DecideLate(string product)
    {
        await Wait.Seconds(30 * random.NextDouble());
        // One in five is cancelled, two are declined, and two give null, which means no failure.
        PurchaseFailureReason? reason = random.Next(5) switch { 0 => PurchaseFailureReason.UserCancelled, 1 or 2 => PurchaseFailureReason.PaymentDeclined, _ => null };
        Note($"payment for {product}: {reason}");
        return reason;
    }

    void AfterStart()
    {
        // The new game must already be on the stack, as Host and Game read its top.
        store.Open(Host);
        Host.App.Scenes.Lasting.Root.Add(new SceneObject("News") { Components = [new ShopNewsWatcher(Game.Get<NavigationContainer>(), Game.Get<ITileGameAdManager>())] });
        // Adverts come at three in ten of the chances listed, so they get in the way often but not
        // each time.
        SDK.RemoteConfig.NewValuesFetched(JObject.Parse("""
            { "ad_remote_config": {
                "placements": {
                    "saga_to_game": { "interstitial_probability": 0.3 }, "game_won_to_next_level": { "interstitial_probability": 0.3 },
                    "dc_saga_to_scrap": { "interstitial_probability": 0.3 }, "dc_scrap_to_saga": { "interstitial_probability": 0.3 },
                    "settings_to_saga": { "interstitial_probability": 0.3 }, "game_post_deal": { "interstitial_probability": 0.3 } },
                "halvark_ads": { "interstitials": { "creatives": [{ "id": "journey", "video_url": "resources://ads/journey", "close_button_delay_time": 1 }] } } } }
            """));

        // In the first ones boosters would leave nothing to play.
        ScrapbookGame.AddTo(Game, pieces: 3, fromLevel: 20);
    }

    /// <summary>The gift of the last notification is told again.</summary>
    void BeforeStart()
    {
        // Takes the web from App.Current, because the game that is starting is not on the stack
        // yet and Host would fail or give the one before.
        server.Open((FakeWeb)App.Current.Web);
        push = new();
        if (lastGift != null) push.Open(lastGift);
        SDK.PushNotifications = push;
    }
}

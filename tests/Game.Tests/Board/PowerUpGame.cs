/*
 * Builds a headless game with the power-ups, boosters and reviver around it, while fakes stand in
 * for ads, screens and the server. The constructor follows a fixed order: trackers and remote
 * config first, then the deal, the game model's helpers, the shared services and at last what uses
 * them. Tests give items through Inventory, let time pass with Advance and read what was logged
 * from Events and Analytics.
 */
using Engine;
using Halvark;

namespace Tiles.Tests;

/// <summary>A game with boosters, in which every power-up is unlocked.</summary>
sealed class PowerUpGame : IDisposable
{
    /// <summary>
    /// Initialisers run from the top down and before the constructor body, so the host exists
    /// before anything else here is created.
    /// </summary>
    readonly TestHost host = new();

    public PowerUpGame(
        string text, string remoteConfig = "{}", string levelType = LevelType.Classic, string[]? stacks = null, Action<Level>? change = null)
        : this(() => GameText.Read(text, levelType, stacks, change), remoteConfig)
    {
    }

    /// <summary>
    /// The deal comes as a function because it must not run before the config below is in place.
    /// The other constructor wraps its text in a lambda for the same reason.
    /// </summary>
    public PowerUpGame(Func<HeadlessGame> deal, string remoteConfig = "{}")
    {
        SDK.Analytics.SetTrackers(new Tracker(Analytics));
        // The object is created for its effect alone: the config is read through static members of
        // TileGameConfig.
        _ = new TileGameConfig(new FakeRemoteConfig(remoteConfig));
        Game = deal();
        Game.GameModel.TypeHelper = new(
            GameType.SagaMap, Events, Fake.Of<IHomeScreenTransition>(), Fake.Of<IGameBackgroundSpriteProvider>(), Fake.Of<IGameFinishFlow>(),
            new MapPowerUpHelper(), Fake.Of<ITileIconProvider>(), Fake.Of<ITileIconCountProvider>());
        Game.GameModel.TypeFlowHelper = new(GameTypeFlow.SagaSequential, Fake.Of<IFlowAdPlacements>(), null);

        var economy = new EconomyConfig(
            new Fixed<CoinsConfig>(new() { Enable = true }), new Fixed<PricesConfig>(new()), new Fixed<ShopConfig>(new()));
        var currencyAnalytics = new CurrencyAnalytics(Game.GameModel, economy);
        var ads = Fake.Of<ITileGameAdManager>();
        var analytics = new PowerUpsAnalytics(Game.GameModel, currencyAnalytics, ads);
        var coinsHelper = new CoinsHelper(Inventory, Fake.Of<IRecords>(), economy, Fake.Of<IGameServer>());
        // One set of services is shared by the power-ups, and a test can hand it to a power-up of
        // its own.
        Services = new(
            Game.GameModel, Game.GameEvents, Game.Blocks, Inventory, coinsHelper, new(Inventory), new(Inventory, analytics, ads), Unlockers, analytics,
            Fake.Of<IRewardedVideoStateProvider>(), Fake.Of<ITileGameHapticFeedback>(), new() { Screen = Screen });
        Undo = new(Services);
        Shuffle = new(Services, Game.Shuffler, Game);
        MagicMatch = new(Services, Game);
        PowerUps = new([MagicMatch, Shuffle, Undo]);
        // Needs the finished list of power-ups. No reference is kept, as its work shows in the
        // blocks of the game.
        _ = new GameCooldowns(PowerUps, Game.Blocks, Game.GameEvents, Game);
        Reviver = new(Game.GameModel, Game.GameEvents, PowerUps, analytics, currencyAnalytics, []);
        Reviver.Initialize();
        Transform = new(Inventory, coinsHelper, Game.GameModel, Game.BoardRandom);
        Destruction = new(Inventory, coinsHelper, Game.GameModel, Game.BoardRandom);
    }

    public HeadlessGame Game { get; }
    /// <summary>
    /// Starts empty, so a test that wants to spend a power-up must first set its count.
    /// </summary>
    public FakeInventory Inventory { get; } = new();
    public EventList Events { get; } = new();
    public GameScreen Screen { get; } = new();
    public PowerUpServices Services { get; }
    public PowerUpUndo Undo { get; }
    public PowerUpShuffle Shuffle { get; }
    public PowerUpMagicMatch MagicMatch { get; }
    public PowerUpsProvider PowerUps { get; }
    public PowerUpsUnlockerProvider Unlockers { get; } = new([.. PowerUpConstants.PowerUps.Select(id => new Unlocked(id))]);
    public Reviver Reviver { get; }
    public TileTransformBooster Transform { get; }
    public TileDestructionBooster Destruction { get; }

    /// <summary>The names and arguments of the analytics events that are not logged by the game type.</summary>
    public List<string> Analytics { get; } = [];

    /// <summary>Lets time pass, with all animations ending at once.</summary>
    public void Advance(double seconds)
    {
        // Time moves in steps of 0.05 seconds, so that what one step starts can end before the
        // next. One second takes 20 steps, and parts of a step are rounded up: 0.07 seconds take
        // two. Zero does nothing.
        for (var i = 0; i < seconds * 20; i++)
        {
            host.Advance(0.05);
            Game.CompleteAnimations();
        }
    }

    public void Dispose() => host.Dispose();

    public sealed class GameScreen : IGameScreen
    {
        /// <summary>Ends the flight of the coins.</summary>
        public TaskCompletionSource Coins { get; } = new();

        /// <summary>
        /// The task stays open until the test completes Coins, which allows a look at the state
        /// during the flight. The same source serves each call, so later flights end at once after
        /// that.
        /// </summary>
        public Task AnimateCoinsToPowerups(PowerUpTypes powerUpType) => Coins.Task;
    }

    /// <summary>The analytics events that were logged.</summary>
    public sealed class EventList : List<string>, IGameEventLogger
    {
        /// <summary>
        /// Hands out empty data, as the entries below are made from the other arguments alone.
        /// </summary>
        public GameStateData GetStateDataForGame(IGame game, int levelNumber, string? levelHash, int gameDurationSecs, string? gameTypeFlow) => new();

        public void LogGameStart(string screenSource, GameStateData gameStateData) => Add($"start from {screenSource}");

        public void LogGameMiddle(GameStateData gameStateData) => Add("middle");

        public void LogGameEnd(GameEndReason reason, GameStateData gameStateData) => Add($"end {reason}");

        public void LogGameEndWithReplay(IGame? game, int levelNumber, GameStateData gameStateData) => Add("replay");

        public void LogFirstTime(string eventName, GameStateData gameStateData) => Add(eventName);

        public void LogPowerUpUsage(string itemId, int count, GameStateData gameStateData) => Add($"{itemId} {count}");

        public void LogRewardedAdWatchedForPowerUp(string powerUp, int amountAfter, GameStateData gameStateData) => Add($"{powerUp} ad {amountAfter}");

        public void LogPowerUpUsageFromRevive(string powerUp, int count, int amountAfter, GameStateData gameStateData) => Add($"{powerUp} {count} {amountAfter}");

        /// <summary>
        /// The plus sign tells a received power-up from a used one, as in "+2 5" for two received
        /// and five afterwards. Whether coins paid for it is left out of the text.
        /// </summary>
        public void LogReceivePowerUpFromRevive(string powerUp, int count, int amountAfter, bool isBoughtWithCoins, GameStateData gameStateData) =>
            Add($"{powerUp} +{count} {amountAfter}");
    }

    sealed class Tracker(List<string> events) : IAnalyticsTracker
    {
        public void LogEvent(Event e) => events.Add($"{e.Name} {e.ArgumentValue}");
    }

    sealed class Fixed<T>(T config) : IConfigProvider<T>
    {
        /// <summary>
        /// The config is fixed, so subscriptions are accepted and dropped. The empty accessors also
        /// spare an event field that would never be raised.
        /// </summary>
        public event Action? ConfigUpdated { add { } remove { } }

        public T Config => config;

        public void UpdateConfig() { }
    }

    sealed class Unlocked(string type) : IPowerUpUnlocker
    {
        public event Action<bool>? UnlockedStateChanged { add { } remove { } }

        public string Type => type;
        public bool IsUnlocked => true;
        public PowerUpUnlockerConfig UnlockerConfig => new();

        public void Unlock() { }

        public bool TryToUnlockBasedOnLevel(int levelNumber) => true;
    }
}

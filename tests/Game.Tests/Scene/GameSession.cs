using System.Numerics;
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles.Tests;

/// <summary>
/// The real game scene without the map before it. What is told of its games is written down, and nobody goes home.
/// The board of a game is one layer of tiles that show the given letters.
/// </summary>
sealed class GameSession : IDisposable
{
    readonly TestHost host;
    string letters = "";

    /// <param name="change">Puts other services in the place of those of the game scene.</param>
    public GameSession(Action<Container>? change = null, bool expectsExceptions = false)
        : this(new TestHost(new() { ExpectsExceptions = expectsExceptions }), change) { }

    GameSession(TestHost host, Action<Container>? change = null)
    {
        this.host = host;
        SeenTutorials.Remember(host);
        host.Start(ProjectScene.Recipe with { Build = BuildProject });
        host.App.Scenes.Register(GameScene.Recipe with { Build = scene => new Changed(GameScene.Recipe.Build(scene), Change) });
        host.Complete(host.App.Scenes.Load(TileGameScenes.GameScene));
        Process.GameGenerated += game =>
        {
            Events.Add("generated");
            foreach (var (tile, letter) in game.Board.Zip(letters)) tile.TileIcon = letter - 'A';
        };
        Process.GameStarted += _ => Events.Add("started");
        Process.GameStopped += _ => Events.Add("stopped");

        void Change(Container container)
        {
            container.Replace<GameSceneInitializer>(null!);
            container.Replace<IGameEventLogger>(Events);
            container.Replace<IHomeScreenTransition>(Events);
            container.Replace(Fake.Of<IBoosterSelection>());
            change?.Invoke(container);
        }
    }

    public SessionLog Events { get; } = new();

    /// <summary>What the result screen says, or null.</summary>
    public string? Result => TopScreen is ResultScreen screen ? screen.Object.Below<LocalisedLabel>().First(text => text.Term.EndsWith("/title")).Object.Get<Label>()!.Text : null;

    public GameProcess Process => Get<GameProcess>();
    public GameModel Model => Get<GameModel>();
    public Records Records => Get<Records>();
    public Blocks Blocks => Get<Blocks>();
    public MainGame MainGame => Get<MainGame>();
    public string Hand => string.Concat(Model.Game!.Hand.Tiles.Select(LetterOf));

    /// <summary>The places of the tiles in the hand bar from left to right.</summary>
    public string HandBar => string.Concat(Views.Where(view => view.Tile is { State: TileStates.InHand }).OrderBy(view => view.Object.WorldPosition.X).Select(view => LetterOf(view.Tile!)));

    /// <summary>What can be heard.</summary>
    public IEnumerable<string> Sounds => SoundManager.Instance!.Object.Below<Speaker>()
        .Where(speaker => speaker.IsPlaying).Select(speaker => Path.GetFileName(speaker.Sound!.Name));

    /// <summary>What keeps the player from touching tiles and buttons.</summary>
    public bool IsLocked => Blocks.TileInputBlocks.AllTilesBlock.IsBlocked || Blocks.PowerUpBlocks.IsAnyBlocked
        || Blocks.NavigationButtonBlocks.AllNavigationButtonsBlock.IsBlocked
        || Blocks.NavigationButtonBlocks.GetNavigationButtonBlock(NavigationButtonType.Settings)!.IsBlocked;

    /// <summary>Each tile of the board is seen once in its cell, each of the hand on a slot.</summary>
    public bool AreTilesInPlace
    {
        get
        {
            // The bar and what lies in it may pulse.
            MainGame.HandView!.StopAnimation();
            var places = Model.Game!.Board.Select(tile => Get<ITileWorldPositionsProvider>().GetWorldPosition(tile.Position))
                .Concat(Model.Game.Hand.Tiles.Select((_, slot) => MainGame.HandView.GetSlotPosition(slot)));
            return places.Select(Round).Order().SequenceEqual(Views.Select(view => Round(view.Object.WorldPosition)).Order());

            static (int, int) Round(Vector3 place) => ((int)MathF.Round(place.X), (int)MathF.Round(place.Y));
        }
    }

    UIScreenWithoutIntent TopScreen => Get<INavigation>().Stack[^1];

    IEnumerable<TileViewClassic> Views => host.App.Scenes.Current!.Root.Below<TileViewClassic>();

    public T Get<T>() => host.App.Scenes.Current!.Container.Get<T>();

    /// <summary>Asks for a game and waits until its tiles can be touched.</summary>
    public void Play(string board, int levelNumber = 1, string flow = GameTypeFlow.SagaSequential, string? tutorialSource = null)
    {
        Request(board, levelNumber, flow, tutorialSource);
        host.Advance(4);
    }

    public void Request(string board, int levelNumber = 1, string flow = GameTypeFlow.SagaSequential, string? tutorialSource = null)
    {
        letters = board;
        Request(LevelOf(board.Length), levelNumber, flow, tutorialSource);
    }

    public void Request(Level level, int levelNumber = 1, string flow = GameTypeFlow.SagaSequential, string? tutorialSource = null) => Process.PlayGame(
        new()
        {
            GameTypeFlowHelper = new(flow, Fake.Of<IFlowAdPlacements>(), new SagaLevelNumberProvider(Records)),
            Level = level,
            LevelNumber = levelNumber,
            GameSourceScreenName = "Map",
            TutorialSource = tutorialSource,
        },
        GameType.SagaMap);

    /// <summary>Taps a tile for each letter, without waiting.</summary>
    public void Tap(string lettersToTap)
    {
        foreach (var letter in lettersToTap) Tap(tile => LetterOf(tile) == letter);
    }

    public void TapAny(int count)
    {
        for (var i = 0; i < count; i++) Tap(_ => true);
    }

    /// <summary>When its button would let the player.</summary>
    public void UsePowerUp(string id)
    {
        var powerUp = Get<PowerUpsProvider>().GetPowerUp(id)!;
        if (!powerUp.IsBlocked && Model.Game!.IsInputEnabled) powerUp.UseForFree();
    }

    public void Advance(double seconds) => host.Advance(seconds);

    public void Focus(bool on) => host.Focus(on);

    /// <summary>Presses the button of this name, and waits for what it starts.</summary>
    public void Click(string button)
    {
        host.Click(TopScreen.Object.Below<HalvarkButton>().Single(it => it.Object.Name == button && it.Object.IsShown).Object);
        host.Advance(4);
    }

    /// <summary>The application was killed and starts anew.</summary>
    public GameSession Restart() => new(host.Restart(killed: true));

    public void Dispose() => host.Dispose();

    public void Tap(Tile tile) => Tap(other => other == tile);

    void Tap(Predicate<Tile> isWanted)
    {
        IPressable view = Views.First(view => view.Tile is { IsOnBoard: true } tile && isWanted(tile));
        var pointer = new PointerEvent(0, default, default, default, 0, null);
        view.PointerDown(pointer);
        view.PointerUp(pointer);
        view.PointerClick(pointer);
    }

    static char LetterOf(Tile tile) => (char)('A' + tile.TileIcon);

    static Level LevelOf(int tilesCount)
    {
        var level = new Level { Id = 1, Type = LevelType.Classic, IsValid = true };
        level.AddNewLayerToTop(tilesCount, 1, shouldUpdateLevelDetails: true);
        foreach (var cell in level.Layers[0].Cells) cell.TileType = TileType.ClassicTile;
        level.LevelDetails.TileIconsCount.Value = tilesCount / 3;
        return level;
    }

    /// <summary>The application would open the map.</summary>
    static IInstaller BuildProject(Scene scene)
    {
        var installer = ProjectScene.Recipe.Build(scene);
        scene.Root.Below<TileGameApplication>().First().Object.Active = false;
        return installer;
    }

    /// <summary>Everything that is told of games, in order.</summary>
    public sealed class SessionLog : List<string>, IGameEventLogger, IHomeScreenTransition
    {
        public Task WayHome { get; set; } = Task.CompletedTask;

        public GameStateData GetStateDataForGame(IGame game, int levelNumber, string? levelHash, int gameDurationSecs, string? gameTypeFlow) =>
            new() { State = game.State, LevelNumber = levelNumber };

        public void LogGameStart(string screenSource, GameStateData gameStateData) => Add($"start from {screenSource}");

        public void LogGameMiddle(GameStateData gameStateData) => Add("middle");

        public void LogGameEnd(GameEndReason reason, GameStateData gameStateData) => Add($"end {reason}");

        public void LogGameEndWithReplay(IGame? game, int levelNumber, GameStateData gameStateData) => Add("replay");

        public void LogFirstTime(string eventName, GameStateData gameStateData) => Add(eventName);

        public void LogPowerUpUsage(string itemId, int count, GameStateData gameStateData) { }

        public void LogRewardedAdWatchedForPowerUp(string powerUp, int amountAfter, GameStateData gameStateData) { }

        public void LogPowerUpUsageFromRevive(string powerUp, int count, int amountAfter, GameStateData gameStateData) { }

        public void LogReceivePowerUpFromRevive(string powerUp, int count, int amountAfter, bool isBoughtWithCoins, GameStateData gameStateData) { }

        public Task ShowHomeScreen(string screenSource, int levelNumber)
        {
            Add("home");
            return WayHome;
        }
    }
}

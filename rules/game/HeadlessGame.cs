using Engine;

namespace Tiles;

/// <summary>
/// A game of one level without views or time. What the views would report when their animations end is
/// reported at once, so a level can be played by code: in tests, and thousands of times to judge a level.
/// </summary>
public sealed class HeadlessGame : IGameProcess, IPlayedGame
{
    readonly Queue<(Tile tile, TileStates state)> animations = [];
    readonly List<Tile> tilesToDestroy = [];
    readonly Dictionary<char, int> viewsCount = TileType.AllTypes.ToDictionary(type => type, _ => 0);
    bool isShuffling;
    bool isTeleporting;

    /// <param name="level">The level to play.</param>
    /// <param name="seed">Decides the deal and the shuffles.</param>
    /// <param name="chances">Decides the goals and the teleports; null for the same seed.</param>
    /// <param name="layoutFactory">Gives the layout, such as one made easier; null for that of the level.</param>
    public HeadlessGame(Level level, int seed, int? chances = null, IFactory<Level, NewGameParams, LevelLayout>? layoutFactory = null)
    {
        var random = new Random(chances ?? seed);
        var stopwatches = new StopwatchesContainerMock();
        var movesCounter = new MovesCounter(AppEvents, this);
        movesCounter.Initialize();
        BoardRandom = new(new FixedSeedProvider(seed));
        Shuffler = new(BoardRandom);
        Level = level;
        var levelTypeConfigs = new LevelTypeConfigs(GameEvents, AppEvents, this, new(this, random));
        _ = new LevelTypeGameRules(levelTypeConfigs, this);

        var game = new GameFactoryFromLevel(
            layoutFactory ?? new LevelLayoutFactory(),
            new BoardFactoryWithBoardGenerator(new BoardGeneratorRandom(BoardRandom, new(movesCounter)), BoardRandom, new()),
            new GameModeStatesFactoryFromLevel(
                new GoalsFactoryFromLevel(this, [], random),
                new TeleportingTilesFactoryFromLevel(this, []),
                new EmptyGoldenTilesFactory(),
                new EmptyLevelExpressFactory()),
            levelTypeConfigs, stopwatches, Blocks, GameEvents, AppEvents, movesCounter).Create(level, new());
        Game = game;

        GameEvents.BoardShuffling += () => isShuffling = true;
        GameEvents.BoardTeleporting += _ => isTeleporting = true;
        GameEvents.BoosterApplied += OnBoosterApplied;
        foreach (var tile in game.Board)
        {
            tile.StateChanged += OnTileStateChanged;
            viewsCount[tile.TileType]++;
        }
        GameGenerated?.Invoke(game);
        GameStarted?.Invoke(game);
    }

    public event Action<IGame>? GameGenerated;
    public event Action<IGame>? GameStarted;
    public event Action<IGame>? GameStopped;

    public IGame Game { get; }
    IGame? IPlayedGame.Game => Game;
    public Level Level { get; }
    string? IPlayedGame.Flow => null;
    public GameEvents GameEvents { get; } = new();
    public AppEvents AppEvents { get; } = new();
    public Blocks Blocks { get; } = new(new(), new(), new());
    public BoardRandom BoardRandom { get; }
    public BoardShuffler Shuffler { get; }

    /// <summary>The tiles that can be tapped, top layer first.</summary>
    public IEnumerable<Tile> SelectableTiles => Game.Board.IterateFromTopToBottom(tile => tile.IsSelectable);

    public void Tap(Tile tile)
    {
        Game.MoveToHand(tile, ignoreTilesAbove: false, clickedByPlayer: true, moveImmediate: false);
        CompleteAnimations();
    }

    /// <summary>Taps what the player chooses until the game ends or the player gives up with null.</summary>
    public GameStates Play(Func<HeadlessGame, Tile?> chooseTile)
    {
        while (Game.IsActive && chooseTile(this) is { } tile)
        {
            Tap(tile);
            if (tile.IsOnBoard) break;
        }
        return Game.State;
    }

    /// <summary>Reports the end of everything that moves. A tap does it by itself, power-ups need a call.</summary>
    public void CompleteAnimations()
    {
        while (animations.TryDequeue(out var animation)) Complete(animation.tile, animation.state);
        if (isShuffling)
        {
            isShuffling = false;
            foreach (var tile in Game.Board) Game.OnMiddleOfShuffleAnimation(tile);
            foreach (var tile in Game.Board) Game.CompleteAnimationShuffle(tile);
        }
        if (isTeleporting)
        {
            isTeleporting = false;
            Game.CompleteAnimationTeleporting();
        }
    }

    /// <summary>Drops the game, as leaving it would.</summary>
    public void Stop() => GameStopped?.Invoke(Game);

    void Complete(Tile tile, TileStates state)
    {
        switch (state)
        {
            case TileStates.OnBoard:
                Game.CompleteAnimationMoveToBoard(tile);
                break;
            case TileStates.InHand:
                Game.HandleTileViewMovedToHand(tile);
                break;
            case TileStates.Matched:
                Game.CompleteAnimationMatch(tile);
                RemoveView(tile);
                break;
            case TileStates.Destroyed:
                RemoveView(tile);
                break;
        }
    }

    void RemoveView(Tile tile)
    {
        viewsCount[tile.TileType]--;
        Game.HandleTileViewCountChanged(viewsCount);
    }

    void OnTileStateChanged(Tile tile)
    {
        if (tile.State != TileStates.SelectedToDestroy)
        {
            animations.Enqueue((tile, tile.State));
            return;
        }
        GameEvents.InvokeTileSelectedToDestroy(tile);
        Game.Board.RemoveTile(tile);
        tilesToDestroy.Add(tile);
    }

    Task OnBoosterApplied(string boosterName)
    {
        foreach (var tile in tilesToDestroy)
        {
            tile.InvokeCollectedByDestruction();
            tile.State = TileStates.Destroyed;
        }
        tilesToDestroy.Clear();
        CompleteAnimations();
        return Task.CompletedTask;
    }
}

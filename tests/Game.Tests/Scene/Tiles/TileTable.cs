/*
 * Builds a playable table for the view tests: a game read from text, a scene with camera and
 * canvas, a hand bar, and one view for each tile. The constructor starts the scene, which needs
 * `Build` to supply the objects and services, and then spawns the views layer by layer and hands
 * them to the deal. `Views` links each tile of the model to its view. The movement methods drive
 * views directly, and only `ToHand` also changes the model. Time stands still until a test
 * advances `Host`.
 */
using System.Numerics;
using Engine;

namespace Tiles.Tests;

/// <summary>A board written as text, laid out with real tile views above a hand bar, as the camera of a game sees it.</summary>
sealed class TileTable : IDisposable
{
    /// <summary>
    /// Uses default settings, as does the `TileViewSettings` registered in `Services`. Change both
    /// together, or cells and views no longer agree on sizes.
    /// </summary>
    readonly FixedSizeTileWorldPositionProviderRotatedTiles positions = new(new());
    readonly TileViewProvider provider;
    readonly IPowerUp[] powerUps;
    readonly SceneObject tilesParent = new("Tiles");
    readonly SceneObject overlayParent = new("Overlays");

    public TileTable(string text, string[]? stacks = null, TestOptions? options = null)
        : this(() => GameText.Read(text, stacks: stacks), options)
    {
    }

    public TileTable(Func<HeadlessGame> game, TestOptions? options = null, params IPowerUp[] powerUps)
    {
        Host = new(options);
        // Must be set before `Host.Start`, because `Build` passes it to the services.
        this.powerUps = powerUps;
        // The instance is dropped, so only what its constructor does counts here, and that has to
        // happen before the game is made.
        _ = new TileGameConfig(new FakeRemoteConfig("{}"));
        Game = game();
        // Needs the finished game model, and has to be in place before views are spawned and look
        // for icons.
        Game.GameModel.TypeHelper = new(
            GameType.SagaMap, Fake.Of<IGameEventLogger>(), Fake.Of<IHomeScreenTransition>(), Fake.Of<IGameBackgroundSpriteProvider>(),
            Fake.Of<IGameFinishFlow>(), new MapPowerUpHelper(),
            new TileIconFromProviders([new TileIconWithOffsetProvider(Game.GameModel, new()), new TileIconBoosterProvider(new())]),
            Fake.Of<ITileIconCountProvider>());
        var scene = Host.Start(new("Game", Build));
        Camera = scene.Root.Below<Camera>().First();
        Hand = scene.Container.Instantiate(HandViewUI.Template, scene.Root.Below<Canvas>().First().Object);
        Hand.Object.Box.Position = new(0, -514);
        Hand.ForcePositionSlots();
        // Found only because `Build` has added the controller to `tilesParent` during the start of
        // the scene.
        Deal = tilesParent.Get<TileLayerController>()!;
        provider = new(
        [
            new('t', () => scene.Container.Instantiate(TileViewClassic.Template, tilesParent)),
            new('g', () => scene.Container.Instantiate(TileViewMatch4.Template, tilesParent)),
            new('j', () => scene.Container.Instantiate(TileViewTeleporter.Template, tilesParent)),
        ]);
        SpawnAll();
    }

    public TestHost Host { get; }
    public HeadlessGame Game { get; }
    public Camera Camera { get; }
    public HandViewUI Hand { get; }
    public TileLayerController Deal { get; }
    public Dictionary<Tile, BaseTileView> Views { get; } = [];

    /// <summary>
    /// `z` is the layer, and the fourth coordinate is fixed at 0. It throws for an empty cell and
    /// for a tile whose view has been despawned.
    /// </summary>
    public BaseTileView this[int x, int y, int z] => Views[Game.Game.Board[new(x, y, z, 0)]!];

    /// <summary>As a tap would.</summary>
    public void ToHand(BaseTileView view, int slot)
    {
        Game.Game.MoveToHand(view.Tile!, ignoreTilesAbove: true, clickedByPlayer: true, moveImmediate: false);
        Fly(view, slot);
    }

    /// <summary>
    /// Moves the view alone. Tests call it directly when the model has already put the tile into
    /// the hand, as a magic match does.
    /// </summary>
    public void Fly(BaseTileView view, int slot)
    {
        view.EnableCollider(false);
        view.SetParent(Hand.TilesParent);
        view.Move(TileViewMovementType.ToHand, Hand.GetSlotPosition(slot), false);
    }

    public void ToBoard(BaseTileView view) => view.Move(TileViewMovementType.ToBoard, CellOf(view), false);

    public void Shuffle()
    {
        // The model isn't shuffled, so each view is sent to the cell it already has.
        foreach (var view in Views.Values) view.Move(TileViewMovementType.Shuffle, CellOf(view), false);
    }

    public Vector3 CellOf(BaseTileView view) => positions.GetWorldPosition(view.Tile!.Position);

    public bool LiesInItsCell(BaseTileView view) => Vector3.Distance(view.Object.WorldPosition, CellOf(view)) < 0.01f;

    public void Despawn(BaseTileView view)
    {
        // The entry goes first, while `view.Tile` still names its key.
        Views.Remove(view.Tile!);
        provider.Despawn(view);
    }

    public BaseTileView Spawn(Tile tile)
    {
        // Replaces the entry if the tile already has a view; the older view then stays in the
        // scene but is no longer found through `Views`.
        var view = Views[tile] = provider.Spawn(tile)!;
        view.BoardRotation = positions.TileRotation;
        // A view from the pool may have been through `Fly`, which turned its collider off and
        // moved it below the hand, so both are set again.
        view.EnableCollider(true);
        view.SetParent(tilesParent);
        view.Object.WorldPosition = CellOf(view);
        return view;
    }

    public void Dispose() => Host.Dispose();

    void SpawnAll()
    {
        // Has to come before the first `Spawn`, which places each view by these positions.
        positions.RecalculatePositionsForBoard(Game.Game.Board);
        foreach (var layer in Game.Game.Board.Tiles)
        {
            var views = new Dictionary<Vector3, BaseTileView>();
            foreach (var tile in layer)
            {
                var view = Spawn(tile);
                // `Add` throws if two tiles of a layer share a position. Layers are handed over
                // from the lowest up, the order in which they are dealt.
                views.Add(CellOf(view), view);
            }

            Deal.AddLayer(views);
        }
    }

    Services Build(Scene scene)
    {
        var camera = new Camera { Size = 960 };
        scene.Root.Add(new SceneObject("Camera") { Position = new(0, 0, -10000), Components = [camera] });
        // The constructor hangs the hand bar below this canvas, so the scene can't do without it.
        scene.Root.Add(new SceneObject("Canvas") { Box = { }, Components = [new Canvas { Camera = camera, Distance = 8000 }] });
        tilesParent.Add(new TileLayerController());
        scene.Root.Add(tilesParent);
        scene.Root.Add(overlayParent);
        return new(Game, powerUps, overlayParent);
    }

    sealed class Services(HeadlessGame game, IPowerUp[] powerUps, SceneObject overlayParent) : IInstaller
    {
        public void Install(Container c)
        {
            c.Instance(new TileColorProvider(new()));
            c.Instance(new TileViewSettings());
            // The same object that tests reach through `table.Game.Blocks`, so a block set there
            // holds for the views.
            c.Instance(game.Blocks);
            c.Instance(new PowerUpsProvider(powerUps));
            // The overlay parent doubles as the golden tile counter, which makes it the target of
            // the flying shells.
            c.Instance(new GoldenTileGameScreenCounterPositionProvider { CounterPosition = overlayParent });
            c.Instance(game.AppEvents);
            c.Instance<IGameModel>(game.GameModel);
            c.Single<TileBoosterTransformFXController.Factory>()
                .With(() => c.Instantiate(TileBoosterTransformFXController.Template, overlayParent));
            c.Single<TileOverlayPool<TileBoosterDestructionFXController>>()
                .With(() => c.Instantiate(TileBoosterDestructionFXController.Template, overlayParent));
            c.Single<TileOverlayPool<TileGoldenFXController>>()
                .With(() => c.Instantiate(TileGoldenFXController.Template, overlayParent));
            c.Single<TileOverlayProvider>().As<ITileOverlayProvider>();
        }
    }
}

/*
 * Builds and drives the scene object that shows one tile: it listens to the tile's events, hands
 * movements to the body animator, colours and icons to the body effects, and presses and clicks to
 * the events object. Build makes the object tree, Inject adds the collaborators, and then the view
 * can serve one tile after another, each between SetTile and Reset. The pool calls OnDespawned
 * before Reset, so that overlays and a pending press end while the tile and its listeners are
 * still there. Subclasses vary the picture through Build, the colouring through SetColor and the
 * movements through Move.
 */
using System.Numerics;
using Engine;
using Halvark.TechArt;

namespace Tiles;

/// <summary>Shows a classic tile, and is the base of the views for the other types.</summary>
public class TileViewClassic : BaseTileView, IPressable
{
    const float DarkeningSeconds = 0.2f;

    /// <summary>
    /// Must stay above BodyGraph: static fields are initialised in the order of the text, and the
    /// graph works out its clip lengths from these settings. Each body animator gets the same
    /// object, so clip and movement agree: a MoveDelay of 0 and a MoveDuration of 0.3 give a
    /// "MoveToHand" clip of 0.3 seconds.
    /// </summary>
    static readonly TileAnimationsSettings AnimationsSettings = new();
    static readonly StateGraph<TileViewBodyAnimator> BodyGraph = TileBodyGraph.For(AnimationsSettings);

    public static readonly Template<TileViewClassic> Template = new(view => Build(view, TileArt.Body));

    TileViewBodyAnimator bodyAnimator = null!;
    TileViewBodyFXController bodyFXController = null!;
    HitArea collider = null!;
    SceneObject bodyTransform = null!;
    SceneObject tileContainerTransform = null!;

    [Service] readonly TileColorProvider tileColorProvider = null!;
    [Service] readonly TileViewSettings tileViewSettings = null!;
    [Service] readonly PowerUpsProvider powerUpsProvider = null!;
    [Service] readonly ITileOverlayProvider tileOverlayProvider = null!;

    CommonBlock allTilesBlock = null!;
    ITileIconProvider iconProvider = null!;
    TileViewEventsClassic events = null!;
    GoldenShell goldenShell = null!;

    /// <summary>
    /// Null before SetTile and after Reset. Handlers that write tile! rely on being subscribed just
    /// in between.
    /// </summary>
    Tile? tile;
    TileIconChangeResolver? tileIconChangeResolver;
    bool isColliderEnabled;
    /// <summary>
    /// Set by an accepted press and cleared by Release, so that one press gives one pointer-up.
    /// </summary>
    bool isPressed;

    public override Tile? Tile => tile;
    public override bool IsViewInHand => bodyAnimator.IsViewInHand;
    public override ITileViewEvents Events => events;

    public override Quaternion BoardRotation
    {
        get => bodyAnimator.BoardRotation;
        set => Object.WorldRotation = bodyAnimator.BoardRotation = value;
    }

    /// <summary>
    /// Null except while the transform animation runs. Meanwhile SetFaceColor and UpdateIcon pass
    /// their changes on to it as well.
    /// </summary>
    public TileBoosterTransformFXController? BoosterTransformFXController { get; private set; }
    protected TileViewBodyAnimator BodyAnimator => bodyAnimator;
    protected TileViewBodyFXController BodyFXController => bodyFXController;
    protected TileColorProvider TileColorProvider => tileColorProvider;

    /// <summary>
    /// Worked out anew for each press and click. Without a tile the pattern fails, so the result is
    /// false. A lower tile of a stack can keep an enabled collider, and it is this check that makes
    /// it ignore the pointer.
    /// </summary>
    bool IsInteractive =>
        isColliderEnabled && tile is { HasTilesAbove: false, IsInteractionBlocked: false, IsTopTileOnStack: true } && !allTilesBlock.IsBlocked;

    /// <summary>
    /// Must run after Build and before SetTile: it hands on the body parts that Build stored, and
    /// SetTile uses the events, goldenShell and iconProvider that are set here.
    /// </summary>
    public void Inject(Blocks blocks, GoldenTileGameScreenCounterPositionProvider goldenTileCounter, AppEvents appEvents, IGameModel gameModel)
    {
        allTilesBlock = blocks.TileInputBlocks.AllTilesBlock;
        iconProvider = gameModel.TypeHelper!.TileIconProvider;
        events = new(bodyAnimator, this);
        goldenShell = new(bodyTransform, bodyFXController, tileOverlayProvider, goldenTileCounter, appEvents);
    }

    public override void SetTile(Tile tile)
    {
        this.tile = tile;
        tile.HasTilesAboveChanged += OnHasTilesAboveChanged;
        tile.IsTopTileOnStackChanged += SetColor;
        tile.StateChanged += OnStateChanged;
        tile.IsDarkenedChanged += OnIsDarkenedChanged;
        tile.GoldenTileViewChanged += OnGoldenTileViewChanged;
        tile.ChippingPhaseChanged += goldenShell.OnChippingPhaseChanged;
        tile.CollectedByDestruction += CollectGoldenTile;
        tileIconChangeResolver = new(tile);
        tileIconChangeResolver.IconChanged += UpdateIcon;

        // Ratio of the tile's width on the board to the width of its picture, which is 126: a
        // TileDimensions.X of 63 would give 0.5.
        bodyAnimator.PictureScaleOnBoard = tileViewSettings.TileDimensions.X / TileArt.BodySize.X;
        bodyAnimator.Initialize(
            tile,
            powerUpsProvider.GetPowerUp(PowerUpConstants.PowerUpMagicMatch) as PowerUpMagicMatch,
            tileViewSettings.GetTileScaleCoefficientBySize(tile.TileSize),
            tileViewSettings.TileScaleCoefficientNormal);
        UpdateIcon(tile);
        events.SetTile(tile);
        // Comes before SetColor, which asks whether the shell is worn to choose between greying it
        // and colouring the face.
        if (tile.IsGoldenTile) goldenShell.Deal(tile);
        SetColor();
        UpdateCollider();
    }

    /// <summary>
    /// Mirrors SetTile: a handler added there has to be removed here, or the reused view would
    /// still react to its former tile. OnDestroyed calls this too, possibly when no tile is set,
    /// hence the return before the tile's events.
    /// </summary>
    public override void Reset()
    {
        events.Unsubscribe();
        tileContainerTransform.Position = Vector3.Zero;
        bodyTransform.Scale = Vector3.One;
        bodyAnimator.Reset();
        if (tile == null) return;
        tile.HasTilesAboveChanged -= OnHasTilesAboveChanged;
        tile.IsTopTileOnStackChanged -= SetColor;
        tile.StateChanged -= OnStateChanged;
        tile.IsDarkenedChanged -= OnIsDarkenedChanged;
        tile.GoldenTileViewChanged -= OnGoldenTileViewChanged;
        tile.ChippingPhaseChanged -= goldenShell.OnChippingPhaseChanged;
        tile.CollectedByDestruction -= CollectGoldenTile;
        tileIconChangeResolver?.Dispose();
        tile = null;
    }

    public override void SetupDestructionFXController() =>
        BoosterDestructionFXController = tileOverlayProvider.Create(tileContainerTransform, TileOverlayType.BoosterDestruction) as TileBoosterDestructionFXController;

    /// <summary>
    /// Runs while the tile and the outside listeners are still attached, so Release can report the
    /// end of a press. Showing the body again matters when the view goes back in the middle of a
    /// transform animation, which had hidden it.
    /// </summary>
    public override void OnDespawned()
    {
        BoosterDestructionFXController?.Dispose();
        BoosterDestructionFXController = null;
        Release();
        goldenShell.Release();
        ReleaseTransformOverlay();
        bodyFXController.EnableRenderer(true);
    }

    public override void SetParent(SceneObject parent) => Object.MoveUnder(parent, keepWorld: true);

    public override void EnableCollider(bool enabled)
    {
        isColliderEnabled = enabled;
        UpdateCollider();
    }

    /// <summary>
    /// The moveImmediate argument counts for WithinHand alone; a move to the hand reads the tile's
    /// own MoveImmediate instead.
    /// </summary>
    public override void Move(TileViewMovementType movementType, Vector3 position, bool moveImmediate)
    {
        switch (movementType)
        {
            case TileViewMovementType.ToBoard:
                bodyAnimator.PlayUndoAnimation(position);
                break;
            case TileViewMovementType.ToHand:
                // Takes the golden shell off before either flight to the hand begins.
                CollectGoldenTile(tile!);
                if (tile!.IsMovedByMagicMatch) bodyAnimator.PlayMagicAnimation(position);
                else bodyAnimator.PlayMoveToHandAnimation(position, tile.MoveImmediate);
                break;
            case TileViewMovementType.WithinHand when moveImmediate:
                bodyAnimator.SetPosition(position);
                break;
            case TileViewMovementType.WithinHand:
                bodyAnimator.PlayHandRearrangeAnimation(position);
                break;
            case TileViewMovementType.Shuffle:
                bodyAnimator.PlayShuffleAnimation(position);
                break;
            default:
                // Teleport ends up here unless a subclass handles it. After the log entry the tile
                // is still sent to the position, with the undo animation.
                Log.Exception(new NotImplementedException(
                    $"TileView.Move({movementType}, {position}, {moveImmediate}) was called with an unhandled MovementType!"));
                bodyAnimator.PlayUndoAnimation(position);
                break;
        }
    }

    public override void PlayMatchAnimation(int index) => bodyAnimator.PlayMatchAnimation(index);

    /// <summary>
    /// For a Match4 tile, or when the provider gives no fitting overlay, the block is skipped and
    /// the task ends without an animation or a change of icon.
    /// </summary>
    public override async Task PlayTransformBoosterAnimation()
    {
        if (tile!.TileType != TileType.Match4
            && tileOverlayProvider.Create(bodyTransform, TileOverlayType.BoosterTransform) is TileBoosterTransformFXController overlay)
        {
            // Stored before Resolve, so that an icon change raised by it reaches the overlay as
            // NextIcon. Setup likewise comes first, because it needs the old icon, which
            // UpdateIcon replaces.
            BoosterTransformFXController = overlay;
            overlay.Setup(tile.TileType, tileColorProvider.GetColor(tile), bodyFXController.IconTexture);
            bodyFXController.EnableRenderer(false);
            tileIconChangeResolver!.Resolve();
            await overlay.PlayAnimation();
        }

        ReleaseTransformOverlay();
        bodyFXController.EnableRenderer(true);
    }

    public void SetGoldenTileEnabled(bool enabled) => goldenShell.SetEnabled(tile!, enabled);

    void IPressable.PointerDown(PointerEvent e)
    {
        if (!IsInteractive) return;
        isPressed = true;
        bodyAnimator.PlayPressedDownAnimation();
        events.InvokePointerDown();
    }

    /// <summary>
    /// Does not ask IsInteractive: a press that was accepted must end even if the tile has been
    /// blocked since.
    /// </summary>
    void IPressable.PointerUp(PointerEvent e) => Release();

    void IPressable.PointerClick(PointerEvent e)
    {
        if (IsInteractive) events.InvokeClick();
    }

    /// <summary>
    /// Creates the tree and, on the way, fills the view's fields and the animator's references to
    /// the same objects. Animator, emitter and effects belong to this view alone, while the
    /// settings and the graph are shared by all views.
    /// </summary>
    protected static SceneObject Build(TileViewClassic view, Sprite body)
    {
        var animator = new Animator(BodyGraph) { RestartsWhenShown = true };
        var emitter = new AnimatorEventEmitter();
        var mover = view.bodyAnimator = new() { AnimationsSettings = AnimationsSettings, Animator = animator, AnimatorEventEmitter = emitter };
        var face = view.bodyFXController = new();
        return new("Tile")
        {
            Components = [view, animator, emitter, mover],
            Children =
            [
                mover.Container = view.tileContainerTransform = new("Container")
                {
                    Children =
                    [
                        // A little behind the tile, so that it falls on the layer below and not on the neighbours.
                        new("Shadow")
                        {
                            Box = { Size = TileArt.UprightShadowSize },
                            Position = new(7, -27.4f, 21.6f),
                            Components = [mover.Shadow = new Image { Sprite = TileArt.Shadow }],
                        },
                        mover.Body = view.bodyTransform = new("Body")
                        {
                            Components = [mover.BodyOrder = new SortGroup()],
                            Children =
                            [
                                new("Face")
                                {
                                    Box = { Size = TileArt.UprightBodySize, Pivot = TileArt.FaceCenter },
                                    Components = [face, face.Body = new Image { Sprite = body }, view.collider = new HitArea()],
                                },
                                new("Icon") { Box = { Size = TileArt.UprightIconSize }, Components = [face.Icon = new Image { Enabled = false }] },
                            ],
                        },
                        new("Sparks") { Components = [mover.Sparks = new Particles { Settings = TileBurst.Meeting }] },
                    ],
                },
            ],
        };
    }

    /// <summary>
    /// Called when the tile is set and when its state, cover, stack position or golden look
    /// changes. With a worn shell the shell turns grey for an unselectable tile; otherwise the face
    /// is coloured at once.
    /// </summary>
    protected virtual void SetColor()
    {
        if (tile!.IsGoldenTile && goldenShell.IsWorn) goldenShell.ToggleGrey(!tile.IsSelectable);
        else SetFaceColor();
    }

    protected override void OnDestroyed() => Reset();

    /// <summary>
    /// With 0 seconds the colour is set at once; OnIsDarkenedChanged passes 0.2 for a fade.
    /// </summary>
    void SetFaceColor(float seconds = 0)
    {
        var color = tileColorProvider.GetColor(tile!);
        bodyFXController.SetColor(color, immediate: seconds == 0, seconds);
        BoosterTransformFXController?.SetTileColor(color);
    }

    void UpdateIcon(Tile affected)
    {
        // Reacts just to tiles with the same icon as this one. SetTile passes the view's own tile,
        // which meets this trivially.
        if (tile!.TileIcon != affected.TileIcon) return;
        if (iconProvider.GetIcon(affected.TileIcon) is not { } icon)
        {
            // A missing icon is expected for Match4 and logged for other types; either way the
            // previous texture stays.
            if (tile.TileType != TileType.Match4) Log.Error($"icon not found. TileId = {affected.TileIcon}");
            return;
        }

        bodyFXController.IconTexture = icon;
        if (BoosterTransformFXController != null) BoosterTransformFXController.NextIcon = icon;
    }

    void UpdateCollider()
    {
        collider.Enabled = isColliderEnabled && tile is { HasTilesAbove: false };
        // A tile that gets covered or switched off while pressed is released here, without waiting
        // for the pointer.
        if (!collider.Enabled) Release();
    }

    /// <summary>Who was told that the tile is pressed is always told of its release.</summary>
    void Release()
    {
        if (!isPressed) return;
        // Cleared before the listeners are told, so that a further Release caused by one of them
        // does nothing.
        isPressed = false;
        bodyAnimator.PlayReleasedAnimation();
        events.InvokePointerUp();
    }

    void OnHasTilesAboveChanged(Tile changed)
    {
        SetColor();
        UpdateCollider();
    }

    void OnStateChanged(Tile changed)
    {
        // A tile that has become Destroyed keeps its last colour.
        if (changed.State != TileStates.Destroyed) SetColor();
    }

    /// <summary>Mostly of the whole board: that would flash.</summary>
    void OnIsDarkenedChanged(Tile changed)
    {
        // Golden tiles take the way through SetColor, since their shell may need greying instead
        // of the face.
        if (tile!.IsGoldenTile) SetColor();
        else SetFaceColor(DarkeningSeconds);
    }

    void OnGoldenTileViewChanged(Tile changed)
    {
        // The shell is switched first, because SetColor then reads whether it is worn.
        SetGoldenTileEnabled(changed.IsGoldenTile);
        SetColor();
    }

    void CollectGoldenTile(Tile collected)
    {
        // The face is coloured when Collect returns true. The listeners are read now, so those who
        // subscribe later are not among them.
        if (goldenShell.Collect(collected, events.GoldenTilesCounterListeners)) SetFaceColor();
    }

    void ReleaseTransformOverlay()
    {
        // The property is emptied before Dispose. When despawning and the end of the animation
        // both call this, the later call finds null and disposes nothing.
        var overlay = BoosterTransformFXController;
        BoosterTransformFXController = null;
        overlay?.Dispose();
    }
}

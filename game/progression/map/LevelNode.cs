/*
 * Draws one level of the map from a LevelNodeModel and keeps it up to date through the model's
 * events. The template builds the scene objects and fills the properties of the node; Initialize
 * then binds a model, places the lines and marks, and shows the current state. From then on,
 * changes of state, reward, photo and progress each refresh their own part. Nodes are reused, so
 * Initialize must set whatever differs between levels, and Reset must cut the ties to the model
 * and the click listeners.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using Halvark.TechArt;

namespace Tiles;

/// <summary>Shows a level that is near: its token, and the way from the level before.</summary>
public sealed class LevelNode : Component
{
    const float ShadowOffset = 7;
    const int RewardSortOrderDefault = 1;
    const int RewardSortOrderIfLastLevel = 4;

    /// <summary>Where the next level lies right above, the balloon floats so far beside the way.</summary>
    const float BalloonRoom = 120;

    /// <summary>Of the lines; what the route's shader leaves empty softens its edges.</summary>
    const float RouteWidth = 50;

    /// <summary>
    /// Building the tree also assigns the node's parts, which are null until then. The orders put
    /// the shadow under the route and the glow over it.
    /// </summary>
    public static readonly Template<LevelNode> Template = new(node => new("Level")
    {
        Components = [node],
        Children =
        [
            new("Route Shadow") { Components = [node.LineRendererShadow = Way(46, MapMaterials.Things, order: -1, Inks.Dim.WithAlpha(0.18f))] },
            new("Route") { Components = [node.LineRenderer = Way(RouteWidth, MapMaterials.Route, order: 0)] },
            new("Route Glow") { Components = [node.LineRendererGlow = Way(110, MapMaterials.RouteGlow, order: 1)] },
            (node.Token = LevelToken.Build(node.OnClick)).Object,
            node.Badge = Mark("Badge", new(112, 6, 0), new() { Order = RewardSortOrderDefault }, Pieces.Picture(Art.Photo, 92)),
            node.Backpack = Mark("Chest", new(108, 4, 0), node.BackpackCanvas = new(), Pieces.Picture(Art.Chest, 100)),
            node.Photo = Mark("Photo", new(124, 14, 0), node.PhotoCanvas = new(), PhotoPicture.Build(node.ChapterUnlockImage = new(), 150, tilt: -5)),
        ],
    });

    /// <summary>
    /// Shared by the route and its glow, so one change of length or fill reaches both. The shadow
    /// does not use it.
    /// </summary>
    readonly ShaderValues routeValues = new();

    public event Action<LevelNode>? Clicked;

    public int Level { get; private set; }

    public LevelNodeModel? Model { get; private set; }

    public LevelToken Token { get; set; } = null!;

    public Line LineRenderer { get; set; } = null!;

    public Line LineRendererShadow { get; set; } = null!;

    public Line LineRendererGlow { get; set; } = null!;

    /// <summary>A photo waits at the end of the chapter.</summary>
    public SceneObject Badge { get; set; } = null!;

    /// <summary>The chest beside the level.</summary>
    public SceneObject Backpack { get; set; } = null!;

    public Canvas BackpackCanvas { get; set; } = null!;

    /// <summary>The photo beside the last level of a chapter.</summary>
    public SceneObject Photo { get; set; } = null!;

    public Canvas PhotoCanvas { get; set; } = null!;

    public Image ChapterUnlockImage { get; set; } = null!;

    /// <summary>
    /// Needs a node built from the template. It may be called again without Reset, as the old model
    /// is let go first.
    /// </summary>
    public void Initialize(LevelNodeModel model, BezierPath path, IThemeAssetsProvider themeAssetsProvider)
    {
        // Without this, a reused node would still react to its former model.
        Forget();
        (Model, Level) = (model, model.Level);
        Token.Number.Text = Level.ToString(CultureInfo.InvariantCulture);
        Object.Position = model.Position;
        PlaceLines(model, path);

        model.StateChanged += OnStateChanged;
        model.HasRewardChanged += OnHasRewardChanged;
        model.HasPhotoChanged += OnHasPhotoChanged;
        model.OnProgress01Changed += OnProgressChanged;

        // Beside the way, not on it.
        var side = model.Position.X < 0 ? -1 : 1;
        // Marks go to the side on which the level lies: at X -40 the chest moves to -108, and at X
        // 0 it stays on the right. Abs undoes the mirroring of an earlier use.
        Backpack.Position = Backpack.Position with { X = side * MathF.Abs(Backpack.Position.X) };
        // The balloon goes to the other side than the marks. With the level at X -40 and the way
        // ahead shifting by 50, it floats at 120; a shift of 120 or more leaves it centred.
        Token.BalloonX = MathF.Abs(model.WayAhead) < BalloonRoom ? -side * BalloonRoom : 0;
        Badge.Position = Badge.Position with { X = side * MathF.Abs(Badge.Position.X) };
        Photo.Position = Photo.Position with { X = side * MathF.Abs(Photo.Position.X) };
        ShowMarks();
        // Set in both cases, because a reused node may have stood at the end of a chapter before.
        BackpackCanvas.Order = PhotoCanvas.Order = model.IsEndOfChapter ? RewardSortOrderIfLastLevel : RewardSortOrderDefault;
        if (model is { IsEndOfChapter: true, Chapter: { } chapter }) ChapterUnlockImage.Sprite = themeAssetsProvider.GetThemeForChapter(chapter).ThumbnailSprite;
        ApplyState();
        // Comes after ApplyState, which sets the values the animator works with.
        Token.Animator.Advance(0);
    }

    /// <summary>Before it goes back to its pool.</summary>
    public void Reset()
    {
        // Drops the listeners of the last use. The token's own call to OnClick is part of the
        // template and stays.
        Clicked = null;
        Forget();
    }

    /// <summary>
    /// Holds until the next change of state, when ApplyState sets it again.
    /// </summary>
    public void SetButtonInteractable(bool isInteractable) => Token.Button.Interactable = isInteractable;

    /// <summary>
    /// Passes the node itself, so one listener can serve many nodes and read the level from it.
    /// </summary>
    public void OnClick() => Clicked?.Invoke(this);

    static Line Way(float width, Material material, int order, Color? color = null) =>
        new() { Width = width, Material = material, Color = color ?? Color.White, Layer = MapLayers.Route, Order = order };

    /// <summary>Something that lies beside the token.</summary>
    static SceneObject Mark(string name, Vector3 position, Canvas canvas, SceneObject picture)
    {
        (canvas.InWorld, canvas.Layer) = (true, MapLayers.Levels);
        // The caller hands in the canvas so that it can keep it and change its order later. X is
        // given for the right side, and Initialize mirrors it.
        return new(name) { Position = position, Components = [canvas], Children = [picture] };
    }

    void Forget()
    {
        // Null on a new node or after a Reset, so a repeated call does nothing.
        if (Model == null) return;
        Model.StateChanged -= OnStateChanged;
        Model.HasRewardChanged -= OnHasRewardChanged;
        Model.HasPhotoChanged -= OnHasPhotoChanged;
        Model.OnProgress01Changed -= OnProgressChanged;
        // ShowMarks and ApplyState read the model without a null check, so they may run only while
        // one is bound.
        Model = null;
    }

    void PlaceLines(LevelNodeModel model, BezierPath path)
    {
        // Takes the stretch of the path that belongs to this level, and all three lines share its
        // points.
        var points = path.GetBakedPoints(model.Offset, model.Offset + model.OffsetDelta);
        LineRenderer.Points = LineRendererShadow.Points = LineRendererGlow.Points = points;
        LineRenderer.Object.Position = LineRendererGlow.Object.Position = model.OffsetFromCenter;
        LineRendererShadow.Object.Position = model.OffsetFromCenter - new Vector3(0, ShadowOffset, 0);
        LineRenderer.Values = LineRendererGlow.Values = routeValues;
        // OffsetDelta is a share of the path: 0.05 of a path 4000 long gives 200. Abs allows a
        // stretch that runs backwards, and a stretch of no length still counts as 1.
        routeValues.Set(MapMaterials.Length, MathF.Max(1, MathF.Abs(model.OffsetDelta) * path.Length));
    }

    void OnStateChanged(LevelNodeStates state) => ApplyState();

    void OnHasRewardChanged(bool hasReward) => ShowMarks();

    void OnHasPhotoChanged(bool hasPhoto) => ShowMarks();

    /// <summary>
    /// Shows all three marks from the model's current values, so the handlers need not look at
    /// their arguments.
    /// </summary>
    void ShowMarks()
    {
        Backpack.Active = Model!.HasReward;
        Photo.Active = Model.HasPhoto;
        // The badge gives way to the chest and the photo, which lie in nearly the same place.
        Badge.Active = Model is { IsEndOfChapter: true, HasReward: false, HasPhoto: false };
    }

    /// <summary>
    /// Moves only the fill, without touching the animator or the look of the token.
    /// </summary>
    void OnProgressChanged(float progress) => SetFill(progress);

    void ApplyState()
    {
        var state = Model!.State;
        // The last level of a chapter does not get the hard look even if it is marked so, and
        // neither does a level without a configuration.
        var isHard = Model is { IsEndOfChapter: false, ChapterLevelConfig.IsHardVisualsLevel: true };
        Token.Animator.Set(LevelToken.AttractAttention, Model.AttractAttention);
        Token.Animator.Set(LevelToken.State, (int)state);
        Token.Animator.Set(LevelToken.IsInLockedChapter, Model.IsChapterLocked);
        // Only the way to a locked level can be partly filled; in any other state it is full,
        // whatever the progress says.
        SetFill(state == LevelNodeStates.Locked ? Model.LineProgress01 : 1);
        SetButtonInteractable(state != LevelNodeStates.Locked);
        // Dresses the token's ground and number to suit the state and the hard look.
        LevelNodeLook.Of(state, isHard).Dress(Token.Ground, Token.Number);
    }

    void SetFill(float value)
    {
        routeValues.Set(MapMaterials.Fill, value);
        // The glow shows only while the way is filling: on at 0.4, off at exactly 0 and 1.
        LineRendererGlow.Enabled = value is > 0 and < 1;
    }
}

using System.Globalization;
using System.Numerics;
using Engine;
using Halvark.TechArt;
using Halvark.UI;

namespace Tiles;

/// <summary>Shows a level that is near: its token, and the way from the level before.</summary>
public sealed class LevelNode : Component
{
    const float ShadowOffset = 7;
    const int RewardSortOrderDefault = 1;
    const int RewardSortOrderIfLastLevel = 4;

    /// <summary>Of the lines; what the route's shader leaves empty softens its edges.</summary>
    const float RouteWidth = 50;

    public static readonly Template<LevelNode> Template = new(node =>
    {
        var badge = Pieces.Picture(Art.Photo, 92);
        node.UiState = new()
        {
            [LevelNodeType.Default] = new(),
            [LevelNodeType.LastInChapter] = new(badge),
        };
        return new("Level")
        {
            Components = [node],
            Children =
            [
                new("Route Shadow") { Components = [node.LineRendererShadow = new() { Width = 46, Color = Inks.Dim.WithAlpha(0.18f), Material = MapMaterials.Things, Layer = MapLayers.Route, Order = -1 }] },
                new("Route") { Components = [node.LineRenderer = new() { Width = RouteWidth, Material = MapMaterials.Route, Layer = MapLayers.Route }] },
                new("Route Glow") { Components = [node.LineRendererGlow = new() { Width = 110, Material = MapMaterials.RouteGlow, Layer = MapLayers.Route, Order = 1 }] },
                (node.Token = LevelToken.Build(node.OnClick)).Object,
                node.Badge = new("Badge") { Position = new(112, 6, 0), Components = [new Canvas { Layer = MapLayers.Levels, Order = RewardSortOrderDefault, InWorld = true }], Children = [badge] },
                node.Backpack = new("Chest")
                {
                    Position = new(108, 4, 0),
                    Components = [node.BackpackCanvas = new() { Layer = MapLayers.Levels, InWorld = true }],
                    Children = [Pieces.Picture(Art.Chest, 100)],
                },
                node.Photo = new("Photo")
                {
                    Position = new(124, 14, 0),
                    Degrees = new(0, 0, -5),
                    Components = [node.PhotoCanvas = new() { Layer = MapLayers.Levels, InWorld = true }],
                    Children = [PhotoPicture.Build(node.ChapterUnlockImage = new(), 150)],
                },
            ],
        };
    });

    readonly ShaderValues routeValues = new();
    float fill;

    public event Action<LevelNode>? Clicked;

    public int Level { get; private set; }

    public LevelNodeModel? Model { get; private set; }

    public LevelToken Token { get; set; } = null!;

    public Line LineRenderer { get; set; } = null!;

    public Line LineRendererShadow { get; set; } = null!;

    public Line LineRendererGlow { get; set; } = null!;

    public UIState<LevelNodeType> UiState { get; set; } = null!;

    /// <summary>Tells that a photo waits at the end of the chapter. It makes room for a chest and for the photo itself.</summary>
    public SceneObject Badge { get; set; } = null!;

    /// <summary>The chest beside the level.</summary>
    public SceneObject Backpack { get; set; } = null!;

    public Canvas BackpackCanvas { get; set; } = null!;

    /// <summary>The photo beside the last level of a chapter.</summary>
    public SceneObject Photo { get; set; } = null!;

    public Canvas PhotoCanvas { get; set; } = null!;

    public Image ChapterUnlockImage { get; set; } = null!;

    public void Initialize(LevelNodeModel model, BezierPath path, IThemeAssetsProvider themeAssetsProvider)
    {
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
        Backpack.Position = Backpack.Position with { X = side * MathF.Abs(Backpack.Position.X) };
        Badge.Position = Badge.Position with { X = side * MathF.Abs(Badge.Position.X) };
        Photo.Position = Photo.Position with { X = side * MathF.Abs(Photo.Position.X) };
        ShowMarks();
        BackpackCanvas.Order = PhotoCanvas.Order = model.IsEndOfChapter ? RewardSortOrderIfLastLevel : RewardSortOrderDefault;
        if (model is { IsEndOfChapter: true, Chapter: { } chapter }) ChapterUnlockImage.Sprite = themeAssetsProvider.GetThemeForChapter(chapter).ThumbnailSprite;
        UiState.SetState(model.IsEndOfChapter ? LevelNodeType.LastInChapter : LevelNodeType.Default);
        ApplyState();
        Token.Animator.Advance(0);
    }

    /// <summary>Before it goes back to its pool.</summary>
    public void Reset()
    {
        Clicked = null;
        Forget();
    }

    public void SetButtonInteractable(bool isInteractable) => Token.Button.Interactable = isInteractable;

    public void OnClick() => Clicked?.Invoke(this);

    void Forget()
    {
        if (Model == null) return;
        Model.StateChanged -= OnStateChanged;
        Model.HasRewardChanged -= OnHasRewardChanged;
        Model.HasPhotoChanged -= OnHasPhotoChanged;
        Model.OnProgress01Changed -= OnProgressChanged;
        Model = null;
    }

    void PlaceLines(LevelNodeModel model, BezierPath path)
    {
        var points = path.GetBakedPoints(model.Offset, model.Offset + model.OffsetDelta);
        LineRenderer.Points = LineRendererShadow.Points = LineRendererGlow.Points = points;
        LineRenderer.Object.Position = LineRendererGlow.Object.Position = model.OffsetFromCenter;
        LineRendererShadow.Object.Position = model.OffsetFromCenter - new Vector3(0, ShadowOffset, 0);
        LineRenderer.Values = LineRendererGlow.Values = routeValues;
        routeValues.Set(MapMaterials.Length, MathF.Max(1, MathF.Abs(model.OffsetDelta) * path.Length));
    }

    void OnStateChanged(LevelNodeStates state) => ApplyState();

    void OnHasRewardChanged(bool hasReward) => ShowMarks();

    void OnHasPhotoChanged(bool hasPhoto) => ShowMarks();

    void ShowMarks()
    {
        Backpack.Active = Model!.HasReward;
        Photo.Active = Model.HasPhoto;
        Badge.Active = !Model.HasReward && !Model.HasPhoto;
    }

    void OnProgressChanged(float progress) => SetFill(progress);

    void ApplyState()
    {
        var state = Model!.State;
        var isHard = Model is { IsEndOfChapter: false, ChapterLevelConfig.IsHardVisualsLevel: true };
        Token.Animator.Set(LevelToken.AttractAttention, Model.AttractAttention);
        Token.Animator.Set(LevelToken.State, (int)state);
        Token.Animator.Set(LevelToken.IsInLockedChapter, Model.IsChapterLocked);
        SetFill(state == LevelNodeStates.Locked ? Model.LineProgress01 : 1);
        SetButtonInteractable(state != LevelNodeStates.Locked);
        LevelNodeLook.Of(state, isHard).Dress(Token);
    }

    void SetFill(float value)
    {
        fill = value;
        routeValues.Set(MapMaterials.Fill, fill);
        LineRendererGlow.Enabled = fill is > 0 and < 1;
    }
}

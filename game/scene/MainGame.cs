using Engine;

namespace Tiles;

/// <summary>The root of the board in the scene.</summary>
public sealed class MainGame : Component
{
    public static readonly Template<MainGame> Template = new(game => new("Main Game")
    {
        Components = [game, game.TileLayerController = new()],
        Children =
        [
            new("Background") { Components = [game.Background = new() { Picture = new() { Order = -1 } }, game.Background.Picture] },
            (game.vines = VinesAnimator.Template.Create()).Object,
            game.TilesParent = new("Tiles"),
            game.OverviewsParent = new("Overviews"),
            game.OverlayParent = new("Overlays"),
        ],
    });

    VinesAnimator vines = null!;
    HardLevelVisualsHelper hardLevelVisualsHelper = null!;
    IGameModel gameModel = null!;
    bool isOpen;

    public SceneObject TilesParent { get; private set; } = null!;

    public SceneObject OverviewsParent { get; private set; } = null!;

    public SceneObject OverlayParent { get; private set; } = null!;

    public GameBackgroundView Background { get; private set; } = null!;

    public TileLayerController TileLayerController { get; private set; } = null!;

    /// <summary>Null while no game screen is open.</summary>
    public HandViewUI? HandView { get; private set; }

    public void Inject(HardLevelVisualsHelper hardLevelVisualsHelper, IGameModel gameModel) =>
        (this.hardLevelVisualsHelper, this.gameModel) = (hardLevelVisualsHelper, gameModel);

    public void SetHandView(HandViewUI? handView) => HandView = handView;

    public void SetBackGroundSprite(Sprite? backgroundSprite) => Background.SetSprite(backgroundSprite);

    /// <summary>The tiles come with the deal, so only what surrounds them moves.</summary>
    public Task StartAnimationOpen()
    {
        if (isOpen) return Task.CompletedTask;
        isOpen = true;
        Background.DoIntroScale();
        if (hardLevelVisualsHelper.GetIsHardLevelVisuals(gameModel.LevelNumber)) vines.DoReveal();
        else vines.Hide();
        return Task.CompletedTask;
    }

    public Task StartAnimationClose()
    {
        if (!isOpen) return Task.CompletedTask;
        isOpen = false;
        Background.ResetScale();
        vines.Hide();
        return Task.CompletedTask;
    }
}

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
            game.TilesParent = new("Tiles"),
            game.OverviewsParent = new("Overviews"),
            game.OverlayParent = new("Overlays"),
        ],
    });

    bool isOpen;

    public SceneObject TilesParent { get; private set; } = null!;

    public SceneObject OverviewsParent { get; private set; } = null!;

    public SceneObject OverlayParent { get; private set; } = null!;

    public GameBackgroundView Background { get; private set; } = null!;

    public TileLayerController TileLayerController { get; private set; } = null!;

    /// <summary>Null while no game screen is open.</summary>
    public HandViewUI? HandView { get; private set; }

    public void SetHandView(HandViewUI? handView) => HandView = handView;

    public void SetBackGroundSprite(Sprite? backgroundSprite) => Background.SetSprite(backgroundSprite);

    /// <summary>The tiles come with the deal, so only the background moves.</summary>
    public Task StartAnimationOpen()
    {
        if (!isOpen) Background.DoIntroScale();
        isOpen = true;
        return Task.CompletedTask;
    }

    public Task StartAnimationClose()
    {
        if (isOpen) Background.ResetScale();
        isOpen = false;
        return Task.CompletedTask;
    }
}

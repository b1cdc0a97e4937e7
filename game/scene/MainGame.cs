using Engine;

namespace Tiles;

/// <summary>The root of the board in the scene.</summary>
public sealed class MainGame : Component
{
    public SceneObject TilesParent { get; init; } = null!;
    public SceneObject OverviewsParent { get; init; } = null!;
    public SceneObject OverlayParent { get; init; } = null!;

    public void SetBackGroundSprite(Sprite? backgroundSprite) => throw new NotImplementedException();

    /// <summary>Brings the board in. Ends when it stands.</summary>
    public Task StartAnimationOpen() => throw new NotImplementedException();

    public Task StartAnimationClose() => throw new NotImplementedException();
}

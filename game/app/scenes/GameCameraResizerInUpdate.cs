using Engine;

namespace Tiles;

/// <summary>For a canvas whose height changes.</summary>
public sealed class GameCameraResizerInUpdate(Camera camera, Canvas canvas) : GameCameraResizer(camera, canvas), ITickable
{
    public void Tick() => SetCameraSize();
}

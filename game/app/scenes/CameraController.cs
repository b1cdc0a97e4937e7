using Engine;

namespace Tiles;

/// <summary>Lets its camera see as much of the world as the canvas is high, so that both have the same unit.</summary>
public class CameraController : Component
{
    public event Action? OrthographicSizeChanged;

    public Camera Camera { get; init; } = null!;

    public Canvas Canvas { get; init; } = null!;

    protected override void OnEnabled()
    {
        Camera.Size = Canvas.Reference.Y / 2;
        OrthographicSizeChanged?.Invoke();
    }
}

using Engine;

namespace Tiles;

/// <summary>Lets a camera see as much of the world as the canvas is high, from the world's origin in the lower left corner.</summary>
public class GameCameraResizer(Camera camera, Canvas canvas) : IInitializable
{
    float canvasHeight;
    float cameraAspect;

    public void Initialize() => SetCameraSize();

    protected void SetCameraSize()
    {
        var (height, pixels) = (canvas.Reference.Y, camera.PixelSize);
        var aspect = pixels.X / pixels.Y;
        if (Numbers.Near(height, canvasHeight) && Numbers.Near(aspect, cameraAspect)) return;
        (canvasHeight, cameraAspect) = (height, aspect);
        camera.Size = height / 2;
        camera.Object.Position = new(camera.Size * aspect, camera.Size, camera.Object.Position.Z);
    }
}

using Engine;

namespace Tiles;

/// <summary>The camera of the scene that runs, or none between two scenes.</summary>
public sealed class SceneCameraProvider
{
    public Camera? Camera { get; private set; }

    public void SetCamera(Camera? camera) => Camera = camera;
}

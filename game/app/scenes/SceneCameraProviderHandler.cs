/*
 * Publishes the scene's camera while the scene lives, and withdraws it on disposal.
 */
using Engine;

namespace Tiles;

public sealed class SceneCameraProviderHandler(Camera camera, SceneCameraProvider provider) : IInitializable, IDisposable
{
    public void Initialize() => provider.SetCamera(camera);

    public void Dispose() => provider.SetCamera(null);
}

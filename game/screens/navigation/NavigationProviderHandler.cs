/*
 * Registers a scene's navigation in the shared container and clears it on disposal, whichever is
 * set, so the old scene must go first.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

public sealed class NavigationProviderHandler(NavigationContainer navigationContainer, INavigation sceneNavigation) : IInitializable, IDisposable
{
    public void Initialize() => navigationContainer.SetSceneNavigation(sceneNavigation);

    public void Dispose() => navigationContainer.SetSceneNavigation(null);
}

/*
 * Looks the template up among those already in memory, so nothing is loaded here.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

public sealed class UiScreenPrefabProviderFromAsset(ScreenPrefabsContainer container) : IUIScreenPrefabProvider
{
    public ITemplate<TScreen>? GetPrefabFor<TScreen>() where TScreen : UIScreenWithoutIntent => container.Get<TScreen>();
}

using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The templates of the screens that come with the program.</summary>
public sealed class ScreenPrefabsContainer(params ITemplate<UIScreenWithoutIntent>[] screenPrefabs)
{
    public ITemplate<TScreen>? Get<TScreen>() where TScreen : UIScreenWithoutIntent => screenPrefabs.OfType<ITemplate<TScreen>>().FirstOrDefault();
}

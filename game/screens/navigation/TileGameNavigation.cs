using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>A stack whose screens get their services from the container of its scene.</summary>
public class TileGameNavigation : NavigationScreen
{
    [Service] readonly Container container = null!;

    public void Inject(IUIScreenPrefabProvider uiScreenPrefabProvider) => ScreenPrefabProvider = uiScreenPrefabProvider;

    protected override TScreen InstantiateScreen<TScreen>(ITemplate<TScreen> template, SceneObject parent)
    {
        var screen = base.InstantiateScreen(template, parent);
        foreach (var component in screen.Object.Below<Component>(inactive: true)) container.Inject(component);
        return screen;
    }
}

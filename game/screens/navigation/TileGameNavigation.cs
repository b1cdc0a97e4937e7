using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>A stack whose screens get their services from the container of its scene.</summary>
public class TileGameNavigation : NavigationScreen
{
    [Service] readonly Container container = null!;
    [Service] readonly ITileGameAdManager adManager = null!;

    public TileGameNavigation() => Backdrops = new(this);

    public BackdropKeeper Backdrops { get; }

    public void Inject(IUIScreenPrefabProvider uiScreenPrefabProvider) => ScreenPrefabProvider = uiScreenPrefabProvider;

    /// <summary>While an ad lies over the game, the back key is not meant for what is below.</summary>
    public override void OnAndroidBackPressed()
    {
        if (!adManager.IsShowingAd) base.OnAndroidBackPressed();
    }

    protected override TScreen InstantiateScreen<TScreen>(ITemplate<TScreen> template, SceneObject parent)
    {
        var screen = base.InstantiateScreen(template, parent);
        foreach (var component in screen.Object.Below<Component>(inactive: true)) container.Inject(component);
        return screen;
    }
}

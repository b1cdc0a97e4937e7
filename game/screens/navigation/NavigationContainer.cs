using Halvark.UI;

namespace Tiles;

/// <summary>Leads services of the application to the screens of whichever scene is loaded.</summary>
public sealed class NavigationContainer(TileGameFrontNavigation projectNavigation, DailyGiftFrontNavigation dailyGiftNavigation)
{
    /// <summary>None between two scenes.</summary>
    public INavigation? SceneNavigation { get; private set; }

    public TileGameFrontNavigation ProjectNavigation => projectNavigation;

    public DailyGiftFrontNavigation DailyGiftNavigation => dailyGiftNavigation;

    public void SetSceneNavigation(INavigation? navigation) => SceneNavigation = navigation;

    public void BlockAllNavigations(bool block, string blockReason)
    {
        foreach (var navigation in (INavigation?[])[SceneNavigation, ProjectNavigation])
        {
            if (block) navigation?.DisableInput(blockReason);
            else navigation?.EnableInput(blockReason);
        }
    }
}

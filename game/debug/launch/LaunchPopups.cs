using Halvark.UI;

namespace Tiles;

/// <summary>Shows what the shop hands out, and then the choice of boosters, to those who ask for them in the launch arguments.</summary>
public sealed class LaunchPopups(EditorConfig editorConfig, NavigationContainer navigationContainer) : IOverlayFlow
{
    bool wereShown;

    public int Order => -1;

    public async Task DisplayFlow()
    {
        if (wereShown || navigationContainer.SceneNavigation is not { } navigation) return;
        wereShown = true;
        if (editorConfig.ShopRewards.Count > 0) await ShowShopRewards(navigation);
        if (editorConfig.LaunchWithBoostersPopup) await navigation.Push<PopupSelectBooster>().CloseTask;
    }

    Task ShowShopRewards(INavigation navigation)
    {
        var intent = new ShopPurchaseScreenIntent { Rewards = editorConfig.ShopRewards };
        return editorConfig.ShopRewardSource switch
        {
            ShopRewards.PurchaseSource => navigation.Push<ShopPurchase, ShopPurchaseScreenIntent>(intent).CloseTask,
            ShopRewards.WatchAdSource => navigation.Push<ShopAdRewardsScreen, ShopPurchaseScreenIntent>(intent).CloseTask,
            _ => Task.CompletedTask,
        };
    }
}

namespace Tiles;

/// <summary>A look at what the shop hands out, for those who ask for it in the launch arguments.</summary>
public sealed class LaunchShopRewards(EditorConfig editorConfig, NavigationContainer navigationContainer) : IOverlayFlow
{
    bool wasShown;

    public int Order => -1;

    public Task DisplayFlow()
    {
        if (wasShown || editorConfig.ShopRewards.Count == 0 || navigationContainer.SceneNavigation is not { } navigation) return Task.CompletedTask;
        wasShown = true;
        var intent = new ShopPurchaseScreenIntent { Rewards = editorConfig.ShopRewards };
        return editorConfig.ShopRewardSource switch
        {
            ShopRewards.PurchaseSource => navigation.Push<ShopPurchase, ShopPurchaseScreenIntent>(intent).CloseTask,
            ShopRewards.WatchAdSource => navigation.Push<ShopAdRewardsScreen, ShopPurchaseScreenIntent>(intent).CloseTask,
            _ => Task.CompletedTask,
        };
    }
}

using Engine;
using Halvark;
using Halvark.LiveOpsClient;
using Halvark.UI;

namespace Tiles;

/// <summary>What the player sees of a purchase: that it is under way, that it failed, or what it brought.</summary>
public sealed class TileShopPurchaseFlow
{
    const string CoinUpdateBlockReason = "shop_success";
    const double ForceInitCallCooldown = 10;
    const double PollSeconds = 0.1;

    readonly NavigationContainer navigationContainer;
    readonly LiveOpsCreativesQueue liveOpsCreativesQueue;
    readonly INetworkStateProvider networkStateProvider;
    readonly ShopRewards shopRewards;
    readonly Blocks blocks;
    readonly TileShop tileShop;
    readonly IGameServer gameServer;
    readonly TileInApps inApps;
    readonly ITransitionsView transitionsView;
    Task purchaseWaitScreenClosed = Task.CompletedTask;
    Creative? openCreative;
    ShopErrorPopup? shopErrorPopup;

    public TileShopPurchaseFlow(
        NavigationContainer navigationContainer,
        LiveOpsCreativesQueue liveOpsCreativesQueue,
        INetworkStateProvider networkStateProvider,
        ShopRewards shopRewards,
        Blocks blocks,
        TileShop tileShop,
        IGameServer gameServer,
        TileInApps inApps,
        ITransitionsView transitionsView)
    {
        (this.navigationContainer, this.liveOpsCreativesQueue, this.networkStateProvider) = (navigationContainer, liveOpsCreativesQueue, networkStateProvider);
        (this.shopRewards, this.blocks, this.tileShop, this.gameServer) = (shopRewards, blocks, tileShop, gameServer);
        (this.inApps, this.transitionsView) = (inApps, transitionsView);
        tileShop.PurchaseStarted += OnPurchaseStarted;
        tileShop.PurchaseStartFailed += () => ShowPurchaseErrorPopup(ShopErrorPopupIntent.ConnectionFailed, null).Forget();
        tileShop.PurchaseFailed += OnPurchaseFailed;
        tileShop.PurchaseSucceeded += () => OnPurchaseSucceeded().Forget();
        tileShop.ProductClaimed += () => UnpackOver<ShopAdRewardsScreen>().Forget();
        liveOpsCreativesQueue.CreativeOpen += OnCreativeOpen;
        liveOpsCreativesQueue.BeforeCreativeOpen += OnValidateCreative;
    }

    /// <summary>For what was paid for when no screen could show it.</summary>
    public Task ShowPendingShopRewards() => shopRewards.HasRewards ? Unpack<ShopPurchase>() : Task.CompletedTask;

    void OnPurchaseStarted()
    {
        if (navigationContainer.SceneNavigation is { } navigation) purchaseWaitScreenClosed = navigation.Push<ShopPurchaseWaitScreen>().CloseTask;
    }

    void OnPurchaseFailed(PurchaseFailureReason reason)
    {
        if (reason == PurchaseFailureReason.UserCancelled) return;
        ShowPurchaseErrorPopup(ShopErrorPopupIntent.PurchaseFailed, tileShop.CurrentPurchaseProduct?.IAPProduct.StoreId).Forget();
    }

    async Task ShowPurchaseErrorPopup(string errorWhenOnline, string? productStoreId)
    {
        var navigation = await WaitForFreeScreen();
        if (shopErrorPopup != null) return;
        try
        {
            shopErrorPopup = navigation.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent
            {
                ErrorScreenName = networkStateProvider.IsConnected ? errorWhenOnline : ShopErrorPopupIntent.UserOffline,
                SourceScreenName = "IAP_Store",
                ArgumentType = string.IsNullOrEmpty(productStoreId) ? null : "product_id",
                ArgumentValue = string.IsNullOrEmpty(productStoreId) ? null : productStoreId,
            });
            await shopErrorPopup.CloseTask;
        }
        finally
        {
            shopErrorPopup = null;
        }
    }

    async Task OnPurchaseSucceeded()
    {
        await UnpackOver<ShopPurchase>().OrGoOn();

        // The server may treat those who pay differently, and needs a moment to notice.
        gameServer.ForceReinit();
        await Wait.Seconds(ForceInitCallCooldown);
        gameServer.ForceReinit();
    }

    /// <summary>The offer that sold it makes way, and is gone afterwards.</summary>
    async Task UnpackOver<TScreen>() where TScreen : ShopRewardsScreen
    {
        var offer = tileShop.CurrentPurchaseScreen == PurchaseScreenType.Offer ? openCreative : null;
        if (offer != null) liveOpsCreativesQueue.HideOpenCreative();
        try
        {
            await Unpack<TScreen>();
        }
        finally
        {
            offer?.Close();
        }
    }

    /// <summary>Gives all that waits, and shows it as soon as there is a screen for it.</summary>
    async Task Unpack<TScreen>() where TScreen : ShopRewardsScreen
    {
        using var hold = blocks.CoinBalanceUpdateBlock.Hold(CoinUpdateBlockReason);
        var rewards = shopRewards.RewardsToReceive;
        shopRewards.ConsumePendingRewards();
        await purchaseWaitScreenClosed;
        if (rewards.Count == 0) return;
        var navigation = await WaitForFreeScreen();
        await navigation.Push<TScreen, ShopPurchaseScreenIntent>(new() { Rewards = rewards, ReleaseCoinBars = hold.Dispose }).CloseTask;
    }

    /// <summary>A payment may end at any time: between two games or scenes, and while a screen is busy, the news wait.</summary>
    async Task<INavigation> WaitForFreeScreen()
    {
        while (true)
        {
            await transitionsView.WaitForEndPoint();
            if (navigationContainer is { ProjectNavigation.Stack.Count: 0, SceneNavigation: NavigationScreen { InputEnabled: true, Stack.Count: > 0 } free }) return free;
            await Wait.Seconds(PollSeconds);
        }
    }

    void OnCreativeOpen(Creative creative)
    {
        if (creative.CreativeType != ManifestCreativeType.Offer) return;
        openCreative = creative;
        creative.Closed += OnClosed;

        void OnClosed()
        {
            creative.Closed -= OnClosed;
            openCreative = null;
        }
    }

    /// <summary>An offer without a price waits until the store has told it.</summary>
    bool OnValidateCreative(Creative creative) =>
        creative.CreativeType != ManifestCreativeType.Offer || creative.StoreProductIds.All(id => inApps.GetProductMetadata(Product.InStore(id)) != null);
}

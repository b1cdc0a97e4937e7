using Engine;
using Halvark;
using Halvark.LiveOpsClient;
using Halvark.UI;

namespace Tiles;

/// <summary>What the player sees of a purchase: that it is under way, that it failed, or what it brought.</summary>
public sealed class TileShopPurchaseFlow
{
    const double ForceInitCallCooldown = 10;

    readonly NavigationContainer navigationContainer;
    readonly LiveOpsCreativesQueue liveOpsCreativesQueue;
    readonly INetworkStateProvider networkStateProvider;
    readonly ShopRewards shopRewards;
    readonly Blocks blocks;
    readonly TileShop tileShop;
    readonly IGameServer gameServer;
    readonly TileInApps inApps;
    readonly ITransitionsView transitionsView;
    readonly ITileGameAdManager adManager;
    readonly IGameModel gameModel;
    readonly CoinsBalanceBarModel coinsBalance;

    /// <summary>That the player has not seen yet.</summary>
    int waitingErrors;

    public TileShopPurchaseFlow(
        NavigationContainer navigationContainer,
        LiveOpsCreativesQueue liveOpsCreativesQueue,
        INetworkStateProvider networkStateProvider,
        ShopRewards shopRewards,
        Blocks blocks,
        TileShop tileShop,
        IGameServer gameServer,
        TileInApps inApps,
        ITransitionsView transitionsView,
        ITileGameAdManager adManager,
        IGameModel gameModel,
        CoinsBalanceBarModel coinsBalance)
    {
        (this.navigationContainer, this.liveOpsCreativesQueue, this.networkStateProvider) = (navigationContainer, liveOpsCreativesQueue, networkStateProvider);
        (this.shopRewards, this.blocks, this.tileShop, this.gameServer) = (shopRewards, blocks, tileShop, gameServer);
        (this.inApps, this.transitionsView, this.adManager) = (inApps, transitionsView, adManager);
        (this.gameModel, this.coinsBalance) = (gameModel, coinsBalance);
        tileShop.PurchaseStarted += () => navigationContainer.SceneNavigation?.Push<ShopPurchaseWaitScreen>();
        tileShop.PurchaseStartFailed += OnPurchaseStartFailed;
        tileShop.PurchaseFailed += OnPurchaseFailed;
        tileShop.PurchaseSucceeded += () => OnPurchaseSucceeded().Forget();
        tileShop.ProductClaimed += () => UnpackOver<ShopAdRewardsScreen>().Forget();
        liveOpsCreativesQueue.BeforeCreativeOpen += OnValidateCreative;
    }

    /// <summary>For what was paid for when no screen could show it.</summary>
    public Task ShowPendingShopRewards() => shopRewards.HasRewards ? Unpack<ShopPurchase>(WaitForFreeScreen(), screen => screen.CloseTask) : Task.CompletedTask;

    /// <summary>It is told once. The end of a payment is told in any case.</summary>
    void OnPurchaseStartFailed()
    {
        var isTold = waitingErrors > 0 || navigationContainer.SceneNavigation?.Stack.Any(screen => screen is ShopErrorPopup) == true;
        if (!isTold) ShowPurchaseErrorPopup(ShopErrorPopupIntent.ConnectionFailed, null, liveOpsCreativesQueue.OpenCreative).Forget();
    }

    void OnPurchaseFailed(PurchaseFailureReason reason)
    {
        if (reason == PurchaseFailureReason.UserCancelled) return;
        ShowPurchaseErrorPopup(ShopErrorPopupIntent.PurchaseFailed, tileShop.CurrentPurchaseProduct?.IAPProduct.StoreId, tileShop.CurrentPurchase?.Offer).Forget();
    }

    async Task ShowPurchaseErrorPopup(string errorWhenOnline, string? productStoreId, Creative? offer)
    {
        INavigation navigation;
        waitingErrors++;
        try
        {
            navigation = await WaitForRest(offer);
        }
        finally
        {
            waitingErrors--;
        }

        navigation.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent
        {
            ErrorScreenName = networkStateProvider.IsConnected ? errorWhenOnline : ShopErrorPopupIntent.UserOffline,
            SourceScreenName = "IAP_Store",
            ArgumentType = string.IsNullOrEmpty(productStoreId) ? null : "product_id",
            ArgumentValue = string.IsNullOrEmpty(productStoreId) ? null : productStoreId,
        });
    }

    async Task OnPurchaseSucceeded()
    {
        await UnpackOver<ShopPurchase>().OrGoOn();

        // The server may treat those who pay differently, and needs a moment to notice.
        gameServer.ForceReinit();
        await Wait.Seconds(ForceInitCallCooldown);
        gameServer.ForceReinit();
    }

    /// <summary>The offer that sold it makes way, and goes together with what was bought.</summary>
    async Task UnpackOver<TScreen>() where TScreen : ShopRewardsScreen
    {
        var offer = tileShop.CurrentPurchase?.Offer;
        if (IsOpen(offer)) liveOpsCreativesQueue.HideOpenCreative();
        try
        {
            await Unpack<TScreen>(WaitForRest(offer), screen => screen.ClosingBegan);
        }
        finally
        {
            offer?.Close();
        }
    }

    /// <summary>Gives all that waits, and shows it as soon as there is a screen for it.</summary>
    async Task Unpack<TScreen>(Task<INavigation> freeScreen, Func<TScreen, Task> end) where TScreen : ShopRewardsScreen
    {
        var rewards = shopRewards.RewardsToReceive;
        using var coins = coinsBalance.HoldBack(rewards.Where(reward => ShopRewards.ItemIdOf(reward) == InventoryItemIds.Coins).Sum(SaleRewardsConverter.GetRewardQuantity));
        shopRewards.ConsumePendingRewards();
        if (rewards.Count == 0) return;
        var navigation = await freeScreen;
        await end(navigation.Push<TScreen, ShopPurchaseScreenIntent>(new() { Rewards = rewards, ReleaseCoinBars = coins.Dispose }));
    }

    /// <summary>
    /// A payment may end at any time. In the shop and in the offer the player waits for the news; anywhere else they wait
    /// until no show goes on that would open something over them, or take them away with the game that has ended.
    /// </summary>
    async Task<INavigation> WaitForRest(Creative? offer)
    {
        using var dimming = navigationContainer.SceneNavigation switch
        {
            { Stack: [.., ShopPurchaseWaitScreen] } waiting => BackdropKeeper.Hold(waiting),
            // Perhaps until other news have been seen.
            { } other => BackdropKeeper.HoldBriefly(other),
            null => null,
        };

        // Whoever has seen what they got must not lose it, even if the program is killed then.
        await App.Current.Preferences.WhenSaved();
        while (true)
        {
            var navigation = await WaitForFreeScreen();
            var isAwaited = IsOpen(offer) || navigation.Stack.Any(screen => screen is TileShopScreen);
            var isInShow = blocks.NavigationButtonBlocks.AllNavigationButtonsBlock.IsBlocked || gameModel.Game is { IsFinished: true } && navigation.Stack[^1] is GameScreen;
            if (isAwaited || !isInShow) return navigation;
            await Wait.NextFrame();
        }
    }

    /// <summary>Between two games or scenes there is none, nor beneath an advert or other news of the shop.</summary>
    async Task<INavigation> WaitForFreeScreen()
    {
        while (true)
        {
            await transitionsView.WaitForEndPoint();
            if (!adManager.IsShowingAd
                && navigationContainer is { ProjectNavigation.Stack.Count: 0, SceneNavigation: NavigationScreen { InputEnabled: true, Stack.Count: > 0 } free }
                && !free.Stack.Any(screen => screen is ShopPurchaseWaitScreen or ShopRewardsScreen or ShopErrorPopup)) return free;
            await Wait.NextFrame();
        }
    }

    bool IsOpen(Creative? offer) => offer != null && offer == liveOpsCreativesQueue.OpenCreative;

    /// <summary>An offer without a price waits until the store has told it.</summary>
    bool OnValidateCreative(Creative creative) =>
        creative.CreativeType != ManifestCreativeType.Offer || creative.StoreProductIds.All(id => inApps.GetProductMetadata(Product.InStore(id)) != null);
}

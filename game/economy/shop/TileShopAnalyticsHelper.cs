/*
 * Turns what happens around the shop into analytics events: openings and interactions, the states
 * of a purchase with its reward transactions, and clicks on offer popups. The public methods are
 * called by others, while the popup clicks come from events subscribed to in the constructor.
 * Purchase details are read from TileShop.CurrentPurchase at the moment of the call, so a state
 * must be logged while its purchase is still the current one. Two fields connect the opening of an
 * offer with a purchase or advert started from it and with its closing.
 */
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>Tells the analytics what happens in the shop and on the ways into it.</summary>
public sealed class TileShopAnalyticsHelper
{
    readonly NavigationContainer navigationContainer;
    readonly LiveOpsAnalytics liveOpsAnalytics;
    readonly TileShopCatalog tileShopCatalog;
    readonly TileShop tileShop;
    readonly ISceneLoader sceneLoader;
    readonly IGameModel gameModel;
    readonly IInventory inventory;
    readonly IRecords records;
    /// <summary>
    /// Set from the opening of an offer until it closes; null means that no offer is being
    /// followed.
    /// </summary>
    Creative? offerCreative;
    /// <summary>
    /// True once a purchase or an advert was started while the offer was open, so that its closing
    /// is not logged as a refusal.
    /// </summary>
    bool creativeClicked;

    public TileShopAnalyticsHelper(
        NavigationContainer navigationContainer,
        LiveOpsAnalytics liveOpsAnalytics,
        LiveOpsCreativesQueue liveOpsCreativesQueue,
        TileShopCatalog tileShopCatalog,
        TileShop tileShop,
        ISceneLoader sceneLoader,
        IGameModel gameModel,
        IInventory inventory,
        IRecords records)
    {
        (this.navigationContainer, this.liveOpsAnalytics, this.tileShopCatalog) = (navigationContainer, liveOpsAnalytics, tileShopCatalog);
        (this.tileShop, this.sceneLoader, this.gameModel) = (tileShop, sceneLoader, gameModel);
        (this.inventory, this.records) = (inventory, records);
        // Offers are followed only from here on: one that opened before this object was built is
        // not known to it.
        liveOpsCreativesQueue.CreativeOpen += OnCreativeOpen;
        tileShop.PurchaseStarted += () => OnStarted(LiveOpsAnalytics.ActionPurchase);
        tileShop.WatchAdStarted += () => OnStarted(LiveOpsAnalytics.ActionAd);
    }

    /// <summary>Where the current purchase or advert was started.</summary>
    string PurchaseScreenName => tileShop.CurrentPurchaseScreen == PurchaseScreenType.Offer ? "offer" : "IAP_Store";

    /// <summary>
    /// Looked up at each reading, because the stack changes as the player moves about.
    /// </summary>
    string? SourceScreenName => TileShopAnalytics.GetAnalyticsSourceScreenName(navigationContainer.SceneNavigation);

    string Level => AnalyticsText.Of(records.LastLevelPlayedNumber);

    string? GameTypeName => TileGameAnalytics.GetAnalyticsCompatibleGameType(records.LastPlayedGameType);

    public void LogOpenShopScreen(IEnumerable<TileShopProduct> products, string loadingTime, bool isCollapsedView)
    {
        var payload = new Dictionary<string, object?>
        {
            ["config_ref"] = tileShopCatalog.ConfigRef,
            ["level"] = Level,
            ["loading_time"] = loadingTime,
            ["view"] = isCollapsedView ? TileShopScreen.ShopProductsCollapsedSectionKey : TileShopScreen.ShopProductsExpandedSectionKey,
        };
        TileShopAnalytics.AddInventoryBalanceToPayload(inventory, payload);
        // Distinct, as the same product may stand in more than one section.
        var ids = string.Join(',', products.Select(product => product.LiveOpsProduct.ProductId).Distinct());
        TileGameAnalytics.LogStoreOpen(SourceScreenName ?? "", "product_id", ids, GameTypeName, payload);
    }

    /// <summary>For errors, which have names of their own.</summary>
    public void LogScreenShown(string screenName, string? sourceScreenName, string? argumentType, string? argumentValue) => SDK.Analytics.LogScreenShown(new Event
    {
        ScreenName = screenName,
        ArgumentType = argumentType,
        ArgumentValue = argumentValue,
        GameType = GameTypeName,
        Subgame = SDK.Analytics.Subgame,
        Payload = new() { ["level"] = Level, ["source"] = sourceScreenName ?? SourceScreenName },
    });

    public void LogShopIconPressed() => LogInteraction("store", SDK.Analytics.Subgame);

    /// <summary>The player has nothing left of this item and is sent to the shop.</summary>
    public void LogScreenInteraction(string inventoryItemId)
    {
        // Stays null unless a game with a level is loaded in the active game scene.
        string? subgame = null;
        if (sceneLoader.ActiveScene == TileGameScenes.GameScene && gameModel is { Game: not null, Level: not null })
        {
            var game = gameModel.GetGameStateData();
            // Must come before the next line, which reads the level type from the state that this
            // call has worked on.
            TileGameAnalytics.MakeGameStateAnalyticsCompliant(game);
            subgame = game.GetLevelTypeBackwardCompatible();
        }

        // Revive has a name of its own, and a power-up's name is its id with "_store" added. For
        // any other item the event is still sent, with a null element.
        LogInteraction(
            inventoryItemId switch
            {
                InventoryItemIds.Revive => "powerup_revive_store",
                _ => PowerUpKinds.Find(inventoryItemId) == null ? null : $"{inventoryItemId}_store",
            },
            subgame);
    }

    /// <summary>Without a reason and without rewards the purchase has just begun.</summary>
    public void LogPurchaseState(string? failureReason = null, List<UserReward>? rewards = null, string? transactionId = null, string? ordinal = null)
    {
        // An offer is reported under its own config reference, which is saved with the purchase
        // and so is still known after a restart, when the creative itself is not.
        var configRef = tileShop.CurrentPurchaseScreen == PurchaseScreenType.Offer ? tileShop.CurrentPurchase?.OfferConfigRef : tileShopCatalog.ConfigRef;
        // Nothing is logged without a reference or a current product; the latter is missing when a
        // payment comes back whose end was already told.
        if (configRef == null || tileShop.CurrentPurchaseProduct is not { } product) return;

        var item = product.LiveOpsProduct;
        // The fields that all three states share. The price is written in the invariant culture,
        // so the device's language does not change its decimal sign, and a missing price counts as
        // 0.
        var payload = new Dictionary<string, object?>
        {
            ["config_ref"] = configRef,
            ["balance_type"] = "HC",
            ["itemtype"] = TileShop.IsCombinedProduct(product) ? "bundle" : "HC",
            ["appstore_id"] = product.IAPProduct.StoreId,
            ["dollar_value"] = FormattableString.Invariant($"{item.CurrentPrice?.Currency ?? 0}"),
            ["position"] = item.Position is { } position ? AnalyticsText.Of(position.Row) : null,
            ["level"] = records.LastLevelPlayedNumber,
            ["view"] = product.Section,
        };
        var name = "Store_Product_Purchase_Started";
        // A reason wins over rewards: with both given, the event is a failure and the rewards are
        // not logged.
        if (failureReason != null)
        {
            name = "Store_Product_Purchase_Failure";
            payload["reason"] = failureReason;
        }
        else if (rewards is { Count: > 0 })
        {
            name = "Store_Product_Purchase_Success";
            payload["powerup_inventory"] = PowerUpKinds.All.ToDictionary(kind => kind.Id, kind => inventory.GetItemCount(kind.Id));
            // By now the rewards are in the inventory, so these balances include them.
            TileShopAnalytics.AddBalances(inventory, payload);
            payload["ordinal"] = ordinal;
            payload["transaction_id"] = transactionId;
            payload["user_reward_id"] = TileShopAnalytics.BuildRewardId(rewards);
            // Sends one transaction for each type of reward, ahead of the purchase event below.
            LogPurchasedRewards(rewards);
        }
        else
        {
            TileShopAnalytics.AddBalances(inventory, payload);
        }

        TileGameAnalytics.LogPurchaseEvent(name, PurchaseScreenName, "shops_catalog_product_id", item.ProductId ?? "", GameTypeName, payload);
    }

    /// <summary>Told before the player has them.</summary>
    public void LogWatchAdRewards(List<UserReward> rewards)
    {
        foreach (var type in RewardTypes.WatchAdRewardTypes)
        {
            var count = TileShopAnalytics.GetRewardCountFromRewards(rewards, type);
            // The inventory does not hold the rewards yet, so the balance after them is added up
            // here: 3 owned and 2 won are told as 5.
            var balance = inventory.GetItemCount(InventoryHelper.RewardTypeToInventoryId(type)!);
            LogRewardTransactionIfRequired(type, count, balance + count, "ad", rewards, records.LastPlayedGameType);
        }
    }

    /// <summary>The player has them already.</summary>
    void LogPurchasedRewards(List<UserReward> rewards)
    {
        foreach (var type in PowerUpKinds.All.Select(kind => kind.RewardType).Prepend(RewardTypes.Coins))
        {
            // Transactions of a purchase go by inventory id, while the rewards are searched by
            // reward type, so both are needed.
            var itemId = InventoryHelper.RewardTypeToInventoryId(type)!;
            var count = TileShopAnalytics.GetRewardCountFromRewards(rewards, type);
            // The inventory's count is passed on without adding to it: adding the reward again
            // would count it twice.
            LogRewardTransactionIfRequired(itemId, count, inventory.GetItemCount(itemId), "purchase", rewards, GameTypeName);
        }
    }

    /// <summary>
    /// Sends coins as a currency transaction and everything else as an item transaction. The caller
    /// must pass a countAfter that already includes the reward, since it is reported as it stands.
    /// </summary>
    void LogRewardTransactionIfRequired(string itemId, int count, int countAfter, string type, List<UserReward> rewards, string? gameType)
    {
        // Callers go through all types they know, and a type that the rewards do not contain
        // arrives here with 0.
        if (count < 1) return;
        var rewardId = TileShopAnalytics.BuildRewardId(rewards);
        if (itemId == InventoryItemIds.Coins)
        {
            TileGameAnalytics.LogCurrencyTransaction(PurchaseScreenName, count, type, records.LastLevelPlayedNumber, gameType, countAfter, null, rewardId);
            return;
        }

        // The shop can be used outside of a game; then there is no state to read, and the level
        // counts as not hard.
        var game = gameModel is { Game: not null, Level: not null } ? gameModel.GetGameStateData() : null;
        TileGameAnalytics.LogItemTransaction(new(itemId, count, countAfter, type, PurchaseScreenName)
        {
            LevelNumber = records.LastLevelPlayedNumber,
            GameType = gameType,
            IsRandomLevel = TileGameAnalytics.IsRandomLevel(game?.GameTypeFlow),
            IsHardLevel = game is { IsHardLevelVisuals: true },
            IsTutorial = gameModel.IsTutorialActive,
            UserRewardId = rewardId,
            ProductId = type == "purchase" ? tileShop.CurrentPurchaseProduct?.IAPProduct.Id : null,
        });
    }

    /// <summary>
    /// Common to the shop icon and to the items that have run out. A null element or subgame is
    /// passed on as it is.
    /// </summary>
    void LogInteraction(string? element, string? subgame)
    {
        var payload = new Dictionary<string, object?>();
        TileShopAnalytics.AddInventoryBalanceToPayload(inventory, payload);
        payload["level"] = Level;
        SDK.Analytics.LogEvent(new Event
        {
            Name = TileGameAnalyticsEvents.ScreenInteraction,
            ScreenName = SourceScreenName,
            ArgumentType = "screen_element",
            ArgumentValue = element,
            GameType = GameTypeName,
            Subgame = subgame,
            Payload = payload,
        });
    }

    /// <summary>
    /// Follows one offer from its opening to its closing; creatives of other types are ignored.
    /// </summary>
    void OnCreativeOpen(Creative creative)
    {
        if (creative.CreativeType != ManifestCreativeType.Offer) return;
        offerCreative = creative;
        creative.Closed += OnClosed;

        void OnClosed()
        {
            // Unsubscribes itself, so that a creative that is opened again does not log its
            // closing twice.
            creative.Closed -= OnClosed;
            // Closing counts as a click only if nothing was started from the offer. Both fields
            // are then reset, or the next offer would begin as already clicked.
            if (!creativeClicked) liveOpsAnalytics.LogCreativePopupClick(creative.CreativeType, LiveOpsAnalytics.ActionClose, creative.ConfigRef);
            (offerCreative, creativeClicked) = (null, false);
        }
    }

    /// <summary>
    /// Runs for every purchase or advert that starts, also for those from the shop, where no offer
    /// is open and nothing is logged. Each start during an offer logs a click of its own, so a
    /// second try after a failure is logged again.
    /// </summary>
    void OnStarted(string action)
    {
        if (offerCreative == null) return;
        creativeClicked = true;
        liveOpsAnalytics.LogCreativePopupClick(offerCreative.CreativeType, action, offerCreative.ConfigRef);
    }
}

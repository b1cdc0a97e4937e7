using Engine;

namespace Tiles;

/// <summary>Decides whether a power-up may be used, and takes or sells it. What it does is up to each power-up.</summary>
public abstract class BasePowerUp : IPowerUp, IDisposable
{
    readonly PowerUpServices services;
    readonly PreferenceValueBool wasUsed;
    readonly CommonBlock block;
    readonly IPowerUpUnlocker? unlocker;

    protected BasePowerUp(PowerUpServices services, string type, string keyWasUsed)
    {
        this.services = services;
        Type = type;
        wasUsed = new(keyWasUsed);
        block = services.Blocks.PowerUpBlocks.GetPowerUpBlock(type)!;
        unlocker = services.UnlockerProvider.Get(type);
        services.Inventory.SubscribeCountChangedHandler(ItemId, RaiseCountChanged);
    }

    public event Action<int>? OnCountChanged;
    public event Action? Used;
    public event Action? Clicked;
    public event Action? OnCompleted;
    public event Action? ReminderRequested;
    public event Action? BuyByCoinsStarted;
    public event Action? BuyByCoinsEnded;

    public string Type { get; }
    public string ItemId => Type;
    public int Count => services.Inventory.GetItemCount(ItemId);
    public bool CanBeBoughtForCoins => services.CoinsHelper.CanBuyForCoins(Type);
    public bool IsBlocked => block.IsBlocked;
    public bool IsLockedByTutorial => GameModel is { IsTutorial: true, IsPowerUpTutorialActive: false };

    /// <summary>The event that is logged when the player uses it for the first time ever.</summary>
    protected abstract string EventFirstTime { get; }

    protected abstract string HapticFeedbackPlacement { get; }

    protected IGameModel GameModel => services.GameModel;
    protected IBoard Board => GameModel.Game!.Board;
    protected IHand Hand => GameModel.Game!.Hand;

    public bool Use()
    {
        if (GameModel.Game is not { } game)
        {
            Log.Exception(new InvalidOperationException("It's not possible to use power-up, when game is null."));
            return false;
        }
        if (!game.IsInputEnabled || IsBlocked || unlocker is not { IsUnlocked: true } || IsLockedByTutorial
            || GameModel.TypeHelper is not { PowerUpHelper.Enabled: true }) return false;

        Clicked?.Invoke();
        if (Count > 0 || services.RewardedVideoStateProvider.State == RewardedVideoState.AdReady)
            services.HapticFeedback.Trigger(HapticFeedbackPlacement);

        if (TileGameConfig.EnableFreePowerUps) return UseForFree();
        if (Count > 0) return UseFromInventory(game);
        if (CanBeBoughtForCoins)
        {
            BuyForCoinsAndUse(game).Forget();
            return true;
        }
        TryBuyPowerUpForAd();
        return false;
    }

    public bool UseForFree()
    {
        if (!UseInternal()) return false;
        Used?.Invoke();
        return true;
    }

    public void Dispose() => services.Inventory.UnsubscribeCountChangedHandler(ItemId, RaiseCountChanged);

    public void RequestReminder() => ReminderRequested?.Invoke();

    /// <summary>Offers a rewarded video. What it brings waits in the inventory for the next tap.</summary>
    public void TryBuyPowerUpForAd()
    {
        var placement = GameModel.TypeFlowHelper!.AdPlacements.PowerUpForAdNoConfirmation;
        services.PowerUpShop.TryBuyPowerUpForAd(Type, placement, isRewarded =>
        {
            if (!isRewarded || GameModel.Game is not { } game) return;
            game.AddTransactionAnalyticsData($"{Type}_rewarded", 1);
            game.AddPowerUpUsage(Type);
        });
    }

    /// <summary>Whether it would change anything now.</summary>
    public virtual bool CanUse() => GameModel.Game is { IsFinishedCompletely: false };

    /// <summary>Changes the board and the hand, or returns false when it cannot.</summary>
    protected abstract bool UseInternal();

    protected void Complete() => OnCompleted?.Invoke();

    bool UseFromInventory(IGame game)
    {
        // Its use ends the tutorial.
        var isTutorial = GameModel.IsPowerUpTutorialActive;
        if (!UseInternal()) return false;
        services.Inventory.Remove(ItemId, 1);
        Used?.Invoke();
        if (isTutorial) return true;

        game.AddPowerUpUsage(Type);
        services.Analytics.LogPowerUpUsage(ItemId, Count);
        if (!wasUsed)
        {
            services.Analytics.LogFirstTime(EventFirstTime);
            wasUsed.Value = true;
        }
        return true;
    }

    async Task BuyForCoinsAndUse(IGame game)
    {
        if (services.GameScreen.Screen is not { } gameScreen || !CanUse()) return;
        var price = services.CoinsHelper.GetPrice(Type);
        if (!services.Inventory.Remove(InventoryItemIds.Coins, price)) return;

        var isUsed = false;
        try
        {
            BuyByCoinsStarted?.Invoke();
            await gameScreen.AnimateCoinsToPowerups(PowerUpConstants.GetEnumValue(Type));
            BuyByCoinsEnded?.Invoke();
            // The player may have left the game while the coins were flying.
            isUsed = GameModel.Game == game && UseInternal();
        }
        finally
        {
            if (!isUsed) services.Inventory.Add(InventoryItemIds.Coins, price);
        }
        if (!isUsed) return;

        services.Analytics.LogPowerUpPurchaseByCoins(ItemId, Count + 1);
        game.AddTransactionAnalyticsData($"{Type}_coins", 1);
        game.AddPowerUpUsage(Type);
        game.AddCurrencySpent(price);
        Used?.Invoke();
        services.Analytics.LogPowerUpUsage(ItemId, Count);
    }

    void RaiseCountChanged(int count, int previous) => OnCountChanged?.Invoke(count);
}

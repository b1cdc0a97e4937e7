/*
 * Takes a power-up from the tap to its end: Use checks the conditions, then tries free use, the
 * inventory, coins and a rewarded video, in this order. The first three lead to Start, which runs
 * the subclass's UseInternal, takes payment only if that succeeded, and raises Used. Subclasses
 * call Complete when their tiles rest, and Start holds OnCompleted back until Used has been
 * raised. The inventory subscription made in the constructor lasts until Dispose.
 */
using Engine;

namespace Tiles;

/// <summary>Decides whether a power-up may be used, and takes or sells it. What it does is up to each power-up.</summary>
public abstract class BasePowerUp : IPowerUp, IDisposable
{
    readonly PowerUpServices services;
    readonly PowerUpKind kind;
    readonly PreferenceValueBool wasUsed;
    readonly CommonBlock block;
    readonly IPowerUpUnlocker? unlocker;
    /// <summary>
    /// The first is true while Start runs; the second notes that Complete was called in that time.
    /// </summary>
    bool isStarting, isDoneAtOnce;

    protected BasePowerUp(PowerUpServices services, PowerUpKind kind)
    {
        (this.services, this.kind) = (services, kind);
        wasUsed = new(kind.KeyWasUsed);
        block = services.Blocks.PowerUpBlocks.GetPowerUpBlock(Type)!;
        unlocker = services.UnlockerProvider.Get(Type);
        services.Inventory.SubscribeCountChangedHandler(ItemId, RaiseCountChanged);
    }

    public event Action<int>? OnCountChanged;
    public event Action? Used;
    public event Action? Clicked;
    public event Action? OnCompleted;
    public event Action? ReminderRequested;
    public event Action? BuyByCoinsStarted;
    public event Action? BuyByCoinsEnded;

    public string Type => kind.Id;
    public string ItemId => Type;
    public int Count => services.Inventory.GetItemCount(ItemId);
    public bool CanBeBoughtForCoins => services.CoinsHelper.CanBuyForCoins(Type);
    public bool IsBlocked => block.IsBlocked;
    public bool IsLockedByTutorial => GameModel is { IsTutorial: true, IsPowerUpTutorialActive: false };

    protected IGameModel GameModel => services.GameModel;
    /// <summary>
    /// Board and Hand may be read only while a game exists; without one they throw.
    /// </summary>
    protected IBoard Board => GameModel.Game!.Board;
    protected IHand Hand => GameModel.Game!.Hand;

    /// <summary>
    /// True means that the power-up was used or that a coin purchase has begun, even if the
    /// purchase later stops without effect. A video offer returns false, since nothing has been
    /// used yet.
    /// </summary>
    public bool Use()
    {
        if (GameModel.Game is not { } game)
        {
            Log.Exception(new InvalidOperationException("It's not possible to use power-up, when game is null."));
            return false;
        }
        // A missing unlocker counts as locked, and a missing type helper as power-ups not allowed.
        if (!game.IsInputEnabled || IsBlocked || unlocker is not { IsUnlocked: true } || IsLockedByTutorial
            || GameModel.TypeHelper is not { PowerUpHelper.Enabled: true }) return false;

        // From here on the tap counts as a click, even if the power-up then turns out to have no
        // effect or cannot be paid for.
        Clicked?.Invoke();
        if (Count > 0 || services.RewardedVideoStateProvider.State == RewardedVideoState.AdReady)
            services.HapticFeedback.Trigger(kind.HapticFeedbackPlacement);

        if (TileGameConfig.EnableFreePowerUps) return UseForFree();
        if (Count > 0) return UseFromInventory(game);
        if (CanBeBoughtForCoins)
        {
            // Asked before any coins are taken or animated. UseInternal may still refuse after the
            // animation, and then Pay is not called.
            if (!CanUse()) return false;
            BuyForCoinsAndUse(game).Forget();
            return true;
        }
        TryBuyPowerUpForAd();
        return false;
    }

    public bool UseForFree() => Start();

    public void Dispose() => services.Inventory.UnsubscribeCountChangedHandler(ItemId, RaiseCountChanged);

    public void RequestReminder() => ReminderRequested?.Invoke();

    /// <summary>Offers a rewarded video. What it brings waits in the inventory for the next tap.</summary>
    public void TryBuyPowerUpForAd()
    {
        var placement = GameModel.TypeFlowHelper!.AdPlacements.PowerUpForAdNoConfirmation;
        services.PowerUpShop.TryBuyPowerUpForAd(Type, placement, isRewarded =>
        {
            // The game is looked up again, since it may be gone by the time the result of the
            // video arrives.
            if (!isRewarded || GameModel.Game is not { } game) return;
            game.AddTransactionAnalyticsData($"{Type}_rewarded", 1);
            game.AddPowerUpUsage(Type);
        });
    }

    /// <summary>Whether it would change anything now.</summary>
    public virtual bool CanUse() => GameModel.Game is { IsFinishedCompletely: false };

    /// <summary>Changes the board and the hand, or returns false when it cannot.</summary>
    protected abstract bool UseInternal();

    /// <summary>Its tiles have finished moving. A power-up that moves none may call this before it returns.</summary>
    protected void Complete()
    {
        // During Start the call is only noted. If OnCompleted were raised before Used,
        // GameCooldowns would release its block first and set it afterwards, and the power-ups
        // would stay locked.
        if (isStarting) isDoneAtOnce = true;
        else OnCompleted?.Invoke();
    }

    /// <summary>Whoever hears that it was used hears later that it is complete.</summary>
    bool Start(Action? pay = null)
    {
        (isStarting, isDoneAtOnce) = (true, false);
        try
        {
            // The change comes before the payment, so a power-up that can do nothing costs
            // nothing. Used comes last, when the item or the coins have been taken.
            if (!UseInternal()) return false;
            pay?.Invoke();
            Used?.Invoke();
        }
        finally
        {
            // Reset on failure and on exceptions too; otherwise later calls of Complete would only
            // be noted and OnCompleted would not be raised.
            isStarting = false;
        }
        if (isDoneAtOnce) OnCompleted?.Invoke();
        return true;
    }

    bool UseFromInventory(IGame game)
    {
        // Its use ends the tutorial.
        var isTutorial = GameModel.IsPowerUpTutorialActive;
        if (!Start(() => services.Inventory.Remove(ItemId, 1))) return false;
        // A use in the tutorial costs an item like any other, but stays out of the game's usage
        // counts, the analytics and the first-use mark.
        if (isTutorial) return true;

        game.AddPowerUpUsage(Type);
        // Count is read after the removal, so it is the amount left.
        services.Analytics.LogPowerUpUsage(ItemId, Count);
        if (!wasUsed)
        {
            services.Analytics.LogFirstTime(kind.EventFirstTime);
            wasUsed.Value = true;
        }
        return true;
    }

    /// <summary>
    /// Stops without a use when there is no game screen or no payment could be taken. The payment
    /// is disposed on each way out, and Spend is called only from Pay, after UseInternal has
    /// succeeded.
    /// </summary>
    async Task BuyForCoinsAndUse(IGame game)
    {
        if (services.GameScreen.Screen is not { } gameScreen) return;
        var price = services.CoinsHelper.GetPrice(Type);
        using var payment = services.CoinPayments.Take(price);
        if (payment == null) return;
        BuyByCoinsStarted?.Invoke();
        await gameScreen.AnimateCoinsToPowerups(PowerUpConstants.GetEnumValue(Type));
        BuyByCoinsEnded?.Invoke();
        // The player may have left the game while the coins were flying, or the program.
        if (payment.IsOpen && GameModel.Game == game && Start(Pay)) services.Analytics.LogPowerUpUsage(ItemId, Count);

        void Pay()
        {
            payment.Spend();
            // The bought item is used at once and does not pass through the inventory, so 1 is
            // added for the report. With none in stock the purchase is logged with 1 and the use
            // that follows with 0.
            services.Analytics.LogPowerUpPurchaseByCoins(ItemId, Count + 1);
            game.AddTransactionAnalyticsData($"{Type}_coins", 1);
            game.AddPowerUpUsage(Type);
            game.AddCurrencySpent(price);
        }
    }

    void RaiseCountChanged(int count, int previous) => OnCountChanged?.Invoke(count);
}

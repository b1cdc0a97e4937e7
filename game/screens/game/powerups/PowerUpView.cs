/*
 * Runs the button of one power-up: what it shows, and whether a tap uses the power-up, opens the
 * shop or only shakes. Create builds the object, Inject must then supply the power-up and its
 * unlocker, and OnStarted subscribes to their events. Most of these lead to UpdateView, which
 * decides afresh in a fixed order: locked, in stock, coins or shop, rewarded video. Coins and
 * video are followed only while the stock is empty, and LeaveStock ends that.
 */
using Engine;

namespace Tiles;

/// <summary>The button of one power-up: its stock, and how more can be had when none is left.</summary>
public sealed class PowerUpView : Component
{
    const double AttentionSeconds = 2;

    readonly UiGroup fade = new();
    SceneObject inactiveButton = null!;
    PowerUpLook look = null!;
    Animator animator = null!;
    PowerUpButton button = null!;

    [Service] readonly IPowerUpsAnalytics analytics = null!;
    [Service] readonly IRewardedVideoStateProvider rewardedVideoStateProvider = null!;
    [Service] readonly PowerUpViewHelper viewHelper = null!;
    [Service] readonly IGameModel gameModel = null!;
    [Service] readonly IInventory inventory = null!;
    [Service] readonly CoinsHelper coinsHelper = null!;
    [Service] readonly EconomyConfig economyConfig = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    [Service] readonly ITileShopDelegate shopDelegate = null!;
    [Service] readonly TileShopAnalyticsHelper shopAnalyticsHelper = null!;

    IPowerUpUnlocker unlocker = null!;
    /// <summary>
    /// The stock before the latest change; a 0 here tells UpdateView that a refill has just
    /// arrived.
    /// </summary>
    int previousPowerUpCount;
    /// <summary>
    /// Written by UpdateAdsPowerUpState and read by ButtonState, so it keeps the last video state
    /// even after the stock has been refilled.
    /// </summary>
    RewardedVideoState lastNoPowerUpsState = RewardedVideoState.NoAdNoInternet;

    public string Type { get; private init; } = "";

    public IPowerUp? PowerUp { get; private set; }

    public SceneObject PriceTagCoinTransform => look.Badge.PriceTagCoin;

    bool CanBePurchasedByCoins => coinsHelper.CanBuyForCoins(Type);

    /// <summary>Where no video will ever load, the price tells what the player has to save for.</summary>
    PowerupStatusBadgeStates BadgeWithoutAds => economyConfig.CoinsConfig.Enable ? PowerupStatusBadgeStates.Coins : PowerupStatusBadgeStates.Empty;

    /// <summary>
    /// Also false while there is no TypeHelper.
    /// </summary>
    bool AreEnabled => gameModel.TypeHelper is { PowerUpHelper.Enabled: true };

    /// <summary>The screen can still be touched until the result covers it, and on its way out.</summary>
    bool IsGameOver => gameModel.Game is not { IsFinished: false };

    /// <summary>For analytics.</summary>
    string ButtonState =>
        !AreEnabled ? "locked_in_dc"
        : !unlocker.IsUnlocked ? "locked_powerup"
        : CanBePurchasedByCoins ? "available_coins"
        : lastNoPowerUpsState.GetRewardedVideoStatusString();

    /// <summary>
    /// Switches three things together. When the real button is off, the inactive one above it takes
    /// the taps, so that they still get a shake and a log entry.
    /// </summary>
    bool Interactable
    {
        set
        {
            button.Interactable = value;
            inactiveButton.Active = !value;
            look.IsAvailable = value;
        }
    }

    /// <summary>A hidden button stays switched on, or it would come back in grey.</summary>
    public bool IsVisible
    {
        set => fade.Alpha = value ? 1 : 0;
    }

    public static PowerUpView Create(string type)
    {
        var look = new PowerUpLook(Art.Item(type));
        var view = new PowerUpView { Type = type, look = look };
        // Made after the view because its click leads to a method of the view, and before the
        // object that takes it as a child.
        view.inactiveButton = new("Inactive") { Box = { Anchors = Anchors.Fill }, Components = [new Button { Clicked = view.OnInactiveButtonClick }] };
        _ = new SceneObject(type)
        {
            Box = { Size = new(212, 212) },
            Components =
            [
                view,
                view.fade,
                look,
                view.button = new() { PowerUpType = type, Clicked = view.OnButtonCLick },
                ButtonLook.CreateAnimation(),
                new ButtonLook { Body = look.Body, Ground = look.Ground, GroundOff = ButtonStyle.Off.Ground },
                view.animator = new(PowerUpLook.Graph),
            ],
            Children = [look.Body, view.inactiveButton],
        };
        return view;
    }

    /// <summary>
    /// Has to run before OnStarted, which reads both values. The unlocker is expected to exist for
    /// every type that has a power-up.
    /// </summary>
    public void Inject(PowerUpsProvider powerUpsProvider, PowerUpsUnlockerProvider unlockerProvider)
    {
        PowerUp = powerUpsProvider.GetPowerUp(Type);
        unlocker = unlockerProvider.Get(Type)!;
    }

    protected override void OnStarted()
    {
        if (PowerUp == null)
        {
            // Nothing has been subscribed at this point, and OnDestroyed returns on the same
            // condition.
            Log.Error($"PowerUp equals null. It's not possible to initialize {Object.Name} of type {Type}");
            return;
        }

        look.Badge.PriceTagText.Text = $"{coinsHelper.GetPrice(Type)}";
        // Set before the first UpdateView, so a stock that was there from the start does not
        // attract attention like a refill.
        previousPowerUpCount = PowerUp.Count;
        UpdateView();
        unlocker.UnlockedStateChanged += OnUnlockedStateChanged;
        PowerUp.OnCountChanged += OnCountChanged;
        PowerUp.ReminderRequested += AttractAttention;
        PowerUp.BuyByCoinsEnded += OnBuyByCoinsEnded;
        PowerUp.OnCompleted += UpdateView;
    }

    protected override void OnDestroyed()
    {
        if (PowerUp == null) return;
        LeaveStock();
        unlocker.UnlockedStateChanged -= OnUnlockedStateChanged;
        PowerUp.OnCountChanged -= OnCountChanged;
        PowerUp.ReminderRequested -= AttractAttention;
        PowerUp.BuyByCoinsEnded -= OnBuyByCoinsEnded;
        PowerUp.OnCompleted -= UpdateView;
    }

    void OnUnlockedStateChanged(bool isUnlocked) => UpdateView();

    void OnBuyByCoinsEnded() => animator.Trigger("DoCoinPurchase");

    void OnCoinsChanged(int count, int previous) => UpdateView();

    /// <summary>
    /// Ends what UpdateView subscribes to for an empty stock. UpdateView calls it first each time,
    /// or the handlers would pile up with every refresh.
    /// </summary>
    void LeaveStock()
    {
        rewardedVideoStateProvider.StateUpdated -= UpdateAdsPowerUpState;
        inventory.UnsubscribeCountChangedHandler(InventoryItemIds.Coins, OnCoinsChanged);
    }

    /// <summary>
    /// The order of the checks matters: a lock hides even an existing stock, and a stock comes
    /// before every way to get more. The ribbon is taken away first and returns only in the locked
    /// case.
    /// </summary>
    void UpdateView()
    {
        LeaveStock();
        look.Badge.SetCounterNumber(PowerUp!.Count);
        look.ShowRibbon(null);
        if (!unlocker.IsUnlocked || PowerUp.IsLockedByTutorial || !AreEnabled)
        {
            Interactable = false;
            // The level is shown only if power-ups are enabled in this kind of game and the helper
            // agrees; otherwise null keeps the ribbon hidden.
            look.ShowRibbon(AreEnabled && viewHelper.ShouldShowRibbon ? unlocker.UnlockerConfig.Level : null);
            look.Badge.SetState(AreEnabled ? PowerupStatusBadgeStates.Locked : PowerupStatusBadgeStates.Empty);
            return;
        }

        if (PowerUp.Count >= 1)
        {
            Interactable = true;
            // Going from 0 to 3 attracts attention, going from 3 to 2 does not.
            look.Badge.SetState(PowerupStatusBadgeStates.Counter, attractAttention: previousPowerUpCount == 0);
            return;
        }

        // From here on the stock is empty, so a change in coins can alter what the button offers.
        inventory.SubscribeCountChangedHandler(InventoryItemIds.Coins, OnCoinsChanged);
        // The button also stays usable without enough coins if a tap can open the shop; the badge
        // tells the two cases apart.
        if (CanBePurchasedByCoins || economyConfig.OpenShopOnOutOfCoins)
        {
            Interactable = true;
            look.Badge.SetState(CanBePurchasedByCoins ? PowerupStatusBadgeStates.Coins : PowerupStatusBadgeStates.Shop);
            return;
        }

        // Reached only when neither coins nor shop will do. The present state is applied by hand,
        // since the event reports later changes only.
        UpdateAdsPowerUpState(rewardedVideoStateProvider.State);
        rewardedVideoStateProvider.StateUpdated += UpdateAdsPowerUpState;
    }

    void UpdateAdsPowerUpState(RewardedVideoState videoState)
    {
        // Only a video that is ready makes the button usable. While the ad manager is not
        // initialized, the badge falls back to the price or to nothing.
        Interactable = videoState == RewardedVideoState.AdReady;
        look.Badge.SetState(adManager.Initialized ? videoState.GetPowerUpStatusBadgeStates() : BadgeWithoutAds);
        lastNoPowerUpsState = videoState;
    }

    void OnCountChanged(int count)
    {
        // The view has to be updated while previousPowerUpCount still holds the old number, or a
        // refill from 0 would go unnoticed.
        UpdateView();
        previousPowerUpCount = count;
    }

    void OnButtonCLick()
    {
        if (IsGameOver) return;
        if (PowerUp == null)
        {
            Log.Error("PowerUp equals null.");
            return;
        }

        // A tap on an empty stock is logged first, whatever follows. Only without enough coins,
        // and with the shop allowed, does it end here by trying to open the shop; otherwise it
        // goes on to Use.
        if (PowerUp.Count < 1)
        {
            analytics.LogClickOnUnavailablePowerUp(PowerUp, ButtonState);
            if (!CanBePurchasedByCoins && economyConfig.OpenShopOnOutOfCoins)
            {
                if (shopDelegate.TryOpenShop()) shopAnalyticsHelper.LogScreenInteraction(Type);
                return;
            }
        }

        // Shakes when the use is refused although there is stock or money for it. With neither, a
        // refusal leaves the button still.
        if (!PowerUp.Use() && (PowerUp.Count > 0 || CanBePurchasedByCoins)) look.Shake();
    }

    /// <summary>
    /// Reached through the cover that lies over a button that is switched off, so the tap never
    /// uses anything.
    /// </summary>
    void OnInactiveButtonClick()
    {
        if (IsGameOver) return;
        look.Shake();
        if (PowerUp != null) analytics.LogClickOnUnavailablePowerUp(PowerUp, ButtonState);
    }

    /// <summary>
    /// The clip waves during the first 0.7 of its 2.1 seconds, so 2 seconds show one wave and stop
    /// before the next.
    /// </summary>
    void AttractAttention() => Run(async stop =>
    {
        animator.Set("IsAttractingAttention", true);
        try
        {
            await Wait.Seconds(AttentionSeconds, stop);
        }
        finally
        {
            // Stands in the finally block so that the flag is also cleared when the wait is
            // cancelled; while it is set, the graph would keep returning to Attention.
            animator.Set("IsAttractingAttention", false);
        }
    });
}

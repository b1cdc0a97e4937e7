using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The button of one power-up: its stock, and how more can be had when none is left.</summary>
public sealed class PowerUpView : Component
{
    const double AttentionSeconds = 2;
    const float InactiveTapShakeDuration = 0.3f;
    const float InactiveTapShakeStrength = 16;

    static readonly Clip<PowerUpView> Attention = new("Attention", 0.7f, loops: true)
    {
        Tracks = [new((view, scale) => view.icon.Scale = new(scale), new Curve(new(0, 1), new(0.2f, 1.16f), new(0.45f, 0.96f), new(0.7f, 1)))],
    };

    static readonly Clip<PowerUpView> Rest = new("Rest", 0) { Tracks = [new((view, scale) => view.icon.Scale = new(scale), Curve.Constant(1))] };

    static readonly Clip<PowerUpView> CoinPurchase = new("Coin Purchase", 0.3f)
    {
        Tracks = [new((view, scale) => view.statesBadge.PriceTag.Scale = new(scale), new Curve(new(0, 1), new(0.12f, 1.25f), new(0.3f, 1)))],
    };

    static readonly StateGraph<PowerUpView> Graph = new()
    {
        States = [new("Idle") { Clip = Rest }, new("Attention") { Clip = Attention }, new("Purchase") { Clip = CoinPurchase, Next = "Idle" }],
        Transitions =
        [
            new("Purchase") { On = "DoCoinPurchase" },
            new("Attention") { From = "Idle", If = animator => animator.Bool("IsAttractingAttention") },
            new("Idle") { From = "Attention", If = animator => !animator.Bool("IsAttractingAttention") },
        ],
    };

    static readonly Material Grey = new(new("Grey", """
        vec4 shade()
        {
            vec4 color = art(picture, uv);
            return vec4(vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11))), color.a) * tint;
        }
        """));

    SceneObject body = null!;
    SceneObject icon = null!;
    SceneObject inactiveButton = null!;
    SceneObject ribbon = null!;
    Image colouredIcon = null!;
    Image greyIcon = null!;
    Animator animator = null!;
    PowerUpButton button = null!;
    PowerupStatusBadge statesBadge = null!;
    LocalisedLabel unlockText = null!;

    IPowerUp? powerUp;
    IPowerUpUnlocker unlocker = null!;
    IPowerUpsAnalytics analytics = null!;
    IRewardedVideoStateProvider rewardedVideoStateProvider = null!;
    PowerUpViewHelper viewHelper = null!;
    IGameModel gameModel = null!;
    IInventory inventory = null!;
    CoinsHelper coinsHelper = null!;
    EconomyConfig economyConfig = null!;
    TileGameAdManager adManager = null!;
    int previousPowerUpCount;
    RewardedVideoState lastNoPowerUpsState = RewardedVideoState.NoAdNoInternet;

    public string Type { get; private init; } = "";

    public IPowerUp? PowerUp => powerUp;

    public SceneObject PriceTagCoinTransform => statesBadge.PriceTagCoin;

    bool CanBePurchasedByCoins => coinsHelper.CanBuyForCoins(Type);

    /// <summary>Where no video will ever load, the price tells what the player has to save for.</summary>
    PowerupStatusBadgeStates BadgeWithoutAds => economyConfig.CoinsConfig.Enable ? PowerupStatusBadgeStates.Coins : PowerupStatusBadgeStates.Empty;

    bool AreEnabled => gameModel.TypeHelper is { PowerUpHelper.Enabled: true };

    bool Interactable
    {
        set
        {
            button.Interactable = value;
            inactiveButton.Active = !value;
            (colouredIcon.Enabled, greyIcon.Enabled) = (value, !value);
        }
    }

    public static PowerUpView Create(string type, Sprite picture)
    {
        var view = new PowerUpView { Type = type };
        var ground = new Image { Sprite = ButtonStyle.Paper.Ground };
        var unlock = Texts.On(ButtonStyle.Off, 30);
        unlock.MinSize = 22;
        view.statesBadge = PowerupStatusBadge.Template.Create();
        view.body = new("Body")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [ground],
            Children =
            [
                view.icon = new("Icon")
                {
                    Box = { Size = new(136, 136) },
                    Components =
                    [
                        view.colouredIcon = new() { Sprite = picture },
                        view.greyIcon = new() { Sprite = picture, Material = Grey, Color = Color.White.WithAlpha(0.6f), Enabled = false },
                    ],
                },
                view.ribbon = Texts.Place(unlock, "power_up/unlock_at_level", Anchors.Bottom, new(128, 44), new(-25, 24)),
                view.statesBadge.Object,
            ],
        };
        view.unlockText = view.ribbon.Get<LocalisedLabel>()!;
        view.inactiveButton = new("Inactive") { Box = { Anchors = Anchors.Fill }, Components = [new Button { Clicked = view.OnInactiveButtonClick }] };
        _ = new SceneObject(type)
        {
            Box = { Size = new(212, 212) },
            Components =
            [
                view,
                view.button = new() { PowerUpType = type, Clicked = view.OnButtonCLick },
                ButtonClips.Create(),
                new ButtonLook { Body = view.body, Ground = ground, GroundOff = ButtonStyle.Off.Ground },
                view.animator = new(Graph),
            ],
            Children = [view.body, view.inactiveButton],
        };
        return view;
    }

    public void Inject(
        PowerUpsProvider powerUpsProvider,
        PowerUpsUnlockerProvider unlockerProvider,
        IPowerUpsAnalytics analytics,
        IRewardedVideoStateProvider rewardedVideoStateProvider,
        PowerUpViewHelper viewHelper,
        IGameModel gameModel,
        IInventory inventory,
        CoinsHelper coinsHelper,
        EconomyConfig economyConfig,
        TileGameAdManager adManager)
    {
        powerUp = powerUpsProvider.GetPowerUp(Type);
        unlocker = unlockerProvider.Get(Type)!;
        (this.analytics, this.rewardedVideoStateProvider, this.viewHelper) = (analytics, rewardedVideoStateProvider, viewHelper);
        (this.gameModel, this.inventory, this.coinsHelper) = (gameModel, inventory, coinsHelper);
        (this.economyConfig, this.adManager) = (economyConfig, adManager);
    }

    protected override void OnStarted()
    {
        if (powerUp == null)
        {
            Log.Error($"PowerUp equals null. It's not possible to initialize {Object.Name} of type {Type}");
            return;
        }

        statesBadge.PriceTagText.Text = $"{coinsHelper.GetPrice(Type)}";
        previousPowerUpCount = powerUp.Count;
        UpdateView();
        unlocker.UnlockedStateChanged += OnUnlockedStateChanged;
        powerUp.OnCountChanged += OnCountChanged;
        powerUp.ReminderRequested += AttractAttention;
        powerUp.BuyByCoinsEnded += OnBuyByCoinsEnded;
        powerUp.OnCompleted += UpdateView;
    }

    protected override void OnDestroyed()
    {
        if (powerUp == null) return;
        LeaveStock();
        unlocker.UnlockedStateChanged -= OnUnlockedStateChanged;
        powerUp.OnCountChanged -= OnCountChanged;
        powerUp.ReminderRequested -= AttractAttention;
        powerUp.BuyByCoinsEnded -= OnBuyByCoinsEnded;
        powerUp.OnCompleted -= UpdateView;
    }

    /// <summary>The screen can still be touched on its way out.</summary>
    bool IsGameOver => gameModel.Game == null;

    void OnUnlockedStateChanged(bool isUnlocked) => UpdateView();

    void OnBuyByCoinsEnded() => animator.Trigger("DoCoinPurchase");

    void OnCoinsChanged(int count, int previous) => UpdateView();

    void LeaveStock()
    {
        rewardedVideoStateProvider.StateUpdated -= UpdateAdsPowerUpState;
        inventory.UnsubscribeCountChangedHandler(InventoryItemIds.Coins, OnCoinsChanged);
    }

    void UpdateView()
    {
        LeaveStock();
        statesBadge.SetCounterNumber(powerUp!.Count);
        ShowRibbon(false);
        if (!unlocker.IsUnlocked || powerUp.IsLockedByTutorial || !AreEnabled)
        {
            Interactable = false;
            ShowRibbon(AreEnabled && viewHelper.ShouldShowRibbon);
            unlockText.Set("Param0", $"{unlocker.UnlockerConfig.Level}");
            statesBadge.SetState(AreEnabled ? PowerupStatusBadgeStates.Locked : PowerupStatusBadgeStates.Empty);
            return;
        }

        if (powerUp.Count >= 1)
        {
            Interactable = true;
            statesBadge.SetState(PowerupStatusBadgeStates.Counter, attractAttention: previousPowerUpCount == 0);
            return;
        }

        inventory.SubscribeCountChangedHandler(InventoryItemIds.Coins, OnCoinsChanged);
        if (CanBePurchasedByCoins || economyConfig.OpenShopOnOutOfCoins)
        {
            Interactable = true;
            statesBadge.SetState(CanBePurchasedByCoins ? PowerupStatusBadgeStates.Coins : PowerupStatusBadgeStates.Shop);
            return;
        }

        UpdateAdsPowerUpState(rewardedVideoStateProvider.State);
        rewardedVideoStateProvider.StateUpdated += UpdateAdsPowerUpState;
    }

    /// <summary>Tells at which level the power-up comes; the picture makes room for it.</summary>
    void ShowRibbon(bool isShown)
    {
        ribbon.Active = isShown;
        icon.Box.Position = new(0, isShown ? 26 : 12);
    }

    void UpdateAdsPowerUpState(RewardedVideoState videoState)
    {
        Interactable = videoState == RewardedVideoState.AdReady;
        statesBadge.SetState(adManager.Initialized ? videoState.GetPowerUpStatusBadgeStates() : BadgeWithoutAds);
        lastNoPowerUpsState = videoState;
    }

    void OnCountChanged(int count)
    {
        UpdateView();
        previousPowerUpCount = count;
    }

    void OnButtonCLick()
    {
        if (IsGameOver) return;
        if (powerUp == null)
        {
            Log.Error("PowerUp equals null.");
            return;
        }

        if (powerUp.Count < 1)
        {
            analytics.LogClickOnUnavailablePowerUp(powerUp, ButtonState);
            if (!CanBePurchasedByCoins && economyConfig.OpenShopOnOutOfCoins) return;
        }

        if (!powerUp.Use() && powerUp.Count > 0) Shake();
    }

    void OnInactiveButtonClick()
    {
        if (IsGameOver) return;
        Shake();
        if (powerUp != null) analytics.LogClickOnUnavailablePowerUp(powerUp, ButtonState);
    }

    /// <summary>Not now.</summary>
    void Shake()
    {
        Tween.KillAll(body, finish: true);
        body.ShakePosition(InactiveTapShakeDuration, new Vector3(InactiveTapShakeStrength), shakes: 30, randomness: 80);
    }

    string ButtonState =>
        !AreEnabled ? "locked_in_dc"
        : !unlocker.IsUnlocked ? "locked_powerup"
        : CanBePurchasedByCoins ? "available_coins"
        : lastNoPowerUpsState.GetRewardedVideoStatusString();

    void AttractAttention() => Run(async stop =>
    {
        animator.Set("IsAttractingAttention", true);
        try
        {
            await Wait.Seconds(AttentionSeconds, stop);
        }
        finally
        {
            animator.Set("IsAttractingAttention", false);
        }
    });
}

/*
 * Shows the coins won with a level, lets the player take them or multiply them through an advert,
 * and delivers them once. OnScreenLoading decides whether there is a choice; without one,
 * GiveRewardsInstantly closes the screen after a short wait. The continue button and the two game
 * events all end in Close, which starts DeliverAndClose: hide the offer, fly the coins, give the
 * reward, perhaps show an interstitial, leave. The multiplied path first raises the quantity in
 * the intent and saves it as pending, then joins the same Close. All waits share the one task
 * source skipped.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Pays for a won level, and offers more for an advert. A tap ends every show.</summary>
public sealed class CoinsForWinsScreen : UIScreen<CoinsForWinsScreenIntent>, IPressable
{
    const double SecondsWithoutOffer = 2;
    const double SecondsWithMultiplier = 2;

    /// <summary>The paper slides out below the ribbon, no wider than that, and grows when it has come.</summary>
    const float SlideEnd = 0.63f;
    const float NarrowPaper = 0.79f;

    /// <summary>
    /// The mask is on until 0.63 while the paper slides from y 540 to 0. It goes off before the
    /// paper grows from 0.79 past its full size to 1.02, because a mask would cut what reaches over
    /// its edge.
    /// </summary>
    static readonly Clip<CoinsForWinsScreen> Opening = new("Opening", 0.9f)
    {
        Tracks =
        [
            new((screen, alpha) => screen.background.Alpha = alpha, Curve.Smooth(0, 1, 0.2f)),
            new((screen, isHidden) => screen.buttonsContainer.Parent!.Get<Mask>()!.Enabled = isHidden, (0f, true), (SlideEnd, false)),
            new((screen, y) => screen.buttonsContainer.Box.Position = new(0, y), new Curve(new(0.45f, 540, 0, -4500), new(SlideEnd, 0))),
            new((screen, scale) => screen.buttonsContainer.Scale = new(scale), new Curve(new(SlideEnd, NarrowPaper, 0, 3), new(0.71f, 1.02f), new(0.75f, 1))),
        ],
        Calls = [new(0.35f, screen => screen.scraps.Play())],
    };

    static readonly Clip<CoinsForWinsScreen> Closing = new("Closing", 0.16f) { Tracks = [new((screen, alpha) => screen.all.Alpha = alpha, Curve.Smooth(1, 0, 0.16f))] };

    static readonly StateGraph<CoinsForWinsScreen> Graph = new()
    {
        States = [new("Hidden"), new("Open") { Clip = Opening, Next = "Idle" }, new("Idle"), new("Close") { Clip = Closing, Next = "Off" }, new("Off")],
        Transitions = [new("Open") { From = "Hidden", On = "Open" }, new("Close") { On = "Close" }],
    };

    public static readonly Template<CoinsForWinsScreen> Template = new(screen =>
    {
        screen.Transparent = true;
        // These views have to exist before the tree below is built, since it places their objects
        // among its children.
        screen.balanceBar = CoinsBalanceBar.Template.Create();
        screen.coinsAnimator = FlyingCoinsAnimator.Template.Create();
        screen.coinRewardView = CoinRewardView.Template.Create();
        screen.multiplyButton = AdButtonWithTimerView.Template.Create();
        return new("Coins For Wins")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen, screen.all, new Animator(Graph)],
            Children =
            [
                new Backdrop(screen).Object,
                new("Background")
                {
                    Box = { Anchors = Anchors.Fill },
                    Components = [screen.background, new HitArea()],
                    Children = [screen.rays = Rays.Create(2300, WinEffects.Light, new(0, 290))],
                },
                new("Scraps") { Box = { Position = new(0, 330) }, Components = [screen.scraps] },
                new("Below The Ribbon")
                {
                    Box = { Pivot = new(0.5f, 1), Size = new(960, 622), Position = new(0, 76) },
                    Components = [new Mask()],
                    Children =
                    [
                        screen.buttonsContainer = new("Paper")
                        {
                            Box = { Anchors = Anchors.Fill, Pivot = new(0.5f, 1) },
                            Components = [screen.paperFade],
                            Children =
                            [
                                new("Ground") { Box = { Anchors = Anchors.Fill, Size = new(40) }, Components = [new Image { Sprite = Art.Panel }] },
                                screen.multiplyButton.Object.At(Anchors.Center, 0, 77),
                                screen.continueButton = Pieces.TextButton(ButtonStyle.Paper, new(380, 120), 50, "coins_for_wins/continue", screen.OnClickContinue).At(Anchors.Center, 0, -114),
                            ],
                        },
                    ],
                },
                screen.coinRewardView.Object.At(Anchors.Center, 0, 68),
                screen.balanceBar.Object.At(Anchors.Top, 0, -61),
                screen.coinsAnimator.Object,
            ],
        };
    });

    readonly UiGroup all = new();
    readonly UiGroup background = new() { Alpha = 0 };
    readonly UiGroup paperFade = new() { FadesAsOne = true };
    readonly Particles scraps = new() { Settings = MapEffects.Scraps };
    /// <summary>
    /// Made once and not renewed: after one tap, each later wait on it ends at once, so a tap
    /// during the multiplier text also cuts the coin flight short.
    /// </summary>
    readonly TaskCompletionSource skipped = new();
    SceneObject rays = null!;
    SceneObject buttonsContainer = null!;
    SceneObject continueButton = null!;
    CoinRewardView coinRewardView = null!;
    CoinsBalanceBar balanceBar = null!;
    FlyingCoinsAnimator coinsAnimator = null!;
    AdButtonWithTimerView multiplyButton = null!;
    [Service] readonly IInventory playerInventory = null!;
    [Service] readonly CoinsBalanceBarModel coinsBalanceBarModel = null!;
    [Service] readonly GameEvents gameEvents = null!;
    [Service] readonly CoinsForWinsHandler coinsForWinsHandler = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    [Service] readonly Records records = null!;
    /// <summary>
    /// The amount before any multiplying, kept because CloseWithMultiplier overwrites the quantity
    /// in the intent. With 50 coins and a multiplier of 3 this stays 50 while Coins becomes 150,
    /// and both are logged.
    /// </summary>
    int baseCoinsAmount;
    bool isWaitingForChoice;
    bool rewardsMultiplied;
    bool isDeliveringRewards;
    /// <summary>
    /// Tells MoveCoinsToBalanceBar, which runs on after a tap, that the reward has been given, so
    /// that it does not raise the shown balance afterwards.
    /// </summary>
    bool isGiven;

    static string ScreenName => TileGameConfig.CoinsForWinsConfig.IsTimerEnabled
        ? TileGameScreenNames.CoinsForWinsScreenTimer
        : TileGameScreenNames.CoinsForWinsScreenDefault;

    int Coins => (int)Intent.Reward.Quantity;

    /// <summary>
    /// Only starts the delivery. The screen stays until DeliverAndClose reaches Leave.
    /// </summary>
    public override void Close() => DeliverAndClose().Forget();

    void IPressable.PointerDown(PointerEvent e)
    {
        // A tap beside the buttons must not count while the choice is open: skipped cannot be
        // reset, and the later coin flight would be cut short.
        if (!isWaitingForChoice) skipped.TrySetResult();
    }

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        balanceBar.Show(true);
        baseCoinsAmount = Coins;
        coinRewardView.Appear(baseCoinsAmount);
        multiplyButton.SetMultiplier(Intent.Multiplier);
        var isTimerEnabled = TileGameConfig.CoinsForWinsConfig.IsTimerEnabled;
        continueButton.Active = !isTimerEnabled;
        // With the timer on, an offer needs a cached video; with it off, the offer stands even
        // without one. A multiplier of 1 leaves no choice in either case, and the reward is then
        // given without asking.
        isWaitingForChoice = Intent.Multiplier >= 2 && (!isTimerEnabled || adManager.HasCachedRewardedVideo);
        if (!isWaitingForChoice) GiveRewardsInstantly().Forget();
        // Removed by HideOffer as soon as the choice is made, or by OnDestroyed if none was.
        // Removing a handler twice does no harm.
        gameEvents.CloseCoinsForWinsScreen += CloseWithoutMultiplier;
        gameEvents.CloseCoinsForWinsScreenWithMultiplier += CloseWithMultiplier;
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        CoinsForWinsAnalytics.LogScreenShown(ScreenName, TileGameAnalytics.GameScreenName, adManager.HasCachedRewardedVideo);
    }

    protected override void OnDestroyed() => Unsubscribe();

    void OnClickContinue()
    {
        CoinsForWinsAnalytics.LogScreenInteraction(TileGameScreenNames.CoinsForWinsScreenDefault, "continue_button", TileGameAnalytics.GameScreenName);
        CloseWithoutMultiplier();
    }

    async Task GiveRewardsInstantly()
    {
        buttonsContainer.Active = false;
        await Task.WhenAny(Wait.Seconds(SecondsWithoutOffer).AsTask(), skipped.Task);
        // The screen may have been destroyed during the wait, so it is checked after each await
        // before anything is touched.
        if (this.Exists()) CloseWithoutMultiplier();
    }

    void CloseWithoutMultiplier() => Close();

    void CloseWithMultiplier()
    {
        // Comes first because it unsubscribes: a second event would otherwise multiply the already
        // multiplied quantity again.
        HideOffer();
        rewardsMultiplied = true;
        // Capped at int.MaxValue because Coins casts the quantity to int.
        Intent.Reward.Quantity = Math.Min(Intent.Reward.Quantity * Intent.Multiplier, int.MaxValue);
        // Saved after the multiplication and before the show, so the pending reward already holds
        // the full amount while the text is still on screen.
        coinsForWinsHandler.SavePendingReward(Intent.Reward);
        ShowProduct().Forget();

        async Task ShowProduct()
        {
            coinRewardView.ShowMultiplierText($"×{Intent.Multiplier}");
            await Task.WhenAny(Wait.Seconds(SecondsWithMultiplier).AsTask(), skipped.Task);
            if (this.Exists()) await coinRewardView.ExpandTo(Coins);
            if (this.Exists()) Close();
        }
    }

    /// <summary>The paper goes; what was won stays.</summary>
    void HideOffer()
    {
        Unsubscribe();
        multiplyButton.Stop();
        isWaitingForChoice = false;
        // Goes off at once, so that no button on the paper can be pressed during the 0.16 seconds
        // of fading.
        paperFade.Interactable = false;
        paperFade.FadeTo(0, 0.16f).Ease(Ease.InQuad).Late().OnEnd(() => buttonsContainer.Active = false);
    }

    void Unsubscribe()
    {
        gameEvents.CloseCoinsForWinsScreen -= CloseWithoutMultiplier;
        gameEvents.CloseCoinsForWinsScreenWithMultiplier -= CloseWithMultiplier;
    }

    async Task DeliverAndClose()
    {
        // Close can be called from several places and more than once. The flag is not reset, so
        // the reward is given a single time.
        if (isDeliveringRewards) return;
        isDeliveringRewards = true;
        HideOffer();
        // A tap ends only this wait, not the flight itself, which goes on in the background.
        await Task.WhenAny(MoveCoinsToBalanceBar().OrGoOn(), skipped.Task);
        if (!this.Exists()) return;
        // Given before the advert, so the coins do not depend on how or when that ends. Whoever
        // multiplied the reward sees no interstitial.
        Give();
        if (!rewardsMultiplied)
            await adManager.ShowInterstitialAsync(Intent.IsRandomMode ? "random_non_multiply_coins_for_wins" : "non_multiply_coins_for_wins").OrGoOn();
        Leave();
    }

    async Task MoveCoinsToBalanceBar()
    {
        coinRewardView.HideAsCoin();
        // The light goes along with them, to where it shines behind the result.
        _ = rays.MoveLocalTo(new(0, WinEffects.Height, 0), 0.9f).Ease(Ease.InOutQuad);
        // Has to start before WaitForFirstCoin is called, since it replaces the task which that
        // method returns.
        var flight = coinsAnimator.DoAnimation(FlyingCoinAnimParams.Win, coinRewardView.MainCoin, balanceBar.FlyingCoinsTarget, playSound: true);
        await coinsAnimator.WaitForFirstCoin();
        if (isGiven || !this.Exists()) return;
        coinsBalanceBarModel.UpdateCoinsBalance(coinsBalanceBarModel.SeenCoins + Coins);
        balanceBar.SetInventoryCoinsResultCountWithAnimation(Coins).Forget();
        await flight;
    }

    void Give()
    {
        isGiven = true;
        coinsForWinsHandler.GiveReward(Intent.Reward);
        // Logged after GiveReward, so the item count is read once the reward has been handed over.
        CoinsForWinsAnalytics.LogCurrencyTransaction(
            ScreenName, Coins, records.LastLevelPlayedNumber, playerInventory.GetItemCount(InventoryItemIds.Coins), baseCoinsAmount, Intent.Multiplier);
    }
}

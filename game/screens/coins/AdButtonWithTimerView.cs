/*
 * Offers a rewarded video that multiplies the coins of a win, and reports the outcome through two
 * game events that close the screen with or without the multiplier. UpdateState follows the state
 * of the adverts, sets the button and its sign, and starts the countdown when a video is first
 * ready. A click, the end of the countdown or an outside call to Stop settles the offer. After
 * Stop, later changes of state are ignored.
 */
using System.Globalization;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Multiplies the coins of a win for an advert. It may count down: then the offer ends by itself.</summary>
public sealed class AdButtonWithTimerView : Component
{
    /// <summary>
    /// Input is blocked and freed under this same key, so both calls must use it.
    /// </summary>
    const string BlockReason = "rewarded_ad_playing";
    const int DefaultSeconds = 5;

    public static readonly Template<AdButtonWithTimerView> Template = new(view =>
    {
        var (ready, loading, offline) = (Sign(Art.Film), Sign(Art.Clock), Sign(Art.NoNetwork));
        view.uiState = new()
        {
            [WatchAdButtonState.NoIcons] = new(),
            [WatchAdButtonState.AdLoading] = new(loading),
            [WatchAdButtonState.NoAdNoInternet] = new(offline),
            [WatchAdButtonState.AdReady] = new(ready),
        };
        var label = Texts.Fill(Texts.On(ButtonStyle.Sea, 74), "coins_for_wins/multiply");
        view.label = label.Get<LocalisedLabel>()!;
        var button = Pieces.Button("Multiply", ButtonStyle.Sea, new(600, 172), view.ShowRewardedVideo, Pieces.Line(22, ready, loading, offline, label));
        view.button = button.Get<HalvarkButton>()!;
        return new("Advert")
        {
            Box = { Size = new(600, 172) },
            Components = [view],
            Children =
            [
                button,
                view.timerContainer = new("Timer")
                {
                    Active = false,
                    Box = { Size = new(152), Position = new(0, -191) },
                    Components = [new Image { Sprite = Art.Dial }],
                    Children =
                    [
                        new("Fill") { Box = { Anchors = Anchors.Fill }, Components = [view.timerCounter = new() { Sprite = Art.DialFill, FillKind = FillKind.Radial }] },
                        Texts.Fill(view.timerText = Texts.Heading(58)),
                    ],
                },
            ],
        };

        static SceneObject Sign(Sprite sprite) => Pieces.Sign(sprite, 106);
    });

    UIState<WatchAdButtonState> uiState = null!;
    HalvarkButton button = null!;
    LocalisedLabel label = null!;
    SceneObject timerContainer = null!;
    Image timerCounter = null!;
    Label timerText = null!;
    [Service] readonly IRewardedVideoStateProvider rewardedVideoStateProvider = null!;
    [Service] readonly INavigation navigation = null!;
    [Service] readonly GameEvents gameEvents = null!;
    [Service] readonly IGameModel gameModel = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    /// <summary>
    /// Stays set once it has started, which keeps later updates from starting a second countdown.
    /// </summary>
    Tween? countdown;
    /// <summary>
    /// Kept outside the countdown so that a click can log what was left.
    /// </summary>
    int secondsLeft;
    bool isOver;

    static CoinsForWinsConfig Config => TileGameConfig.CoinsForWinsConfig;

    public void SetMultiplier(int multiplier) => label.Set("Param0", $"{multiplier}");

    /// <summary>The player has decided.</summary>
    public void Stop()
    {
        isOver = true;
        countdown?.Kill();
    }

    protected override void OnStarted()
    {
        rewardedVideoStateProvider.StateUpdated += UpdateState;
        // The event tells only of later changes, so the present state is applied by hand.
        UpdateState(rewardedVideoStateProvider.State);
    }

    protected override void OnDestroyed()
    {
        rewardedVideoStateProvider.StateUpdated -= UpdateState;
        // Without this the countdown could still ask for the screen to be closed after the button
        // is gone.
        Stop();
    }

    void UpdateState(RewardedVideoState state)
    {
        if (isOver) return;
        // A cached video decides, whatever the state says; the state only picks the sign for when
        // there is none.
        var isReady = adManager.HasCachedRewardedVideo;
        button.Interactable = isReady;
        uiState.SetState(isReady ? WatchAdButtonState.AdReady : state.GetWatchAdButtonState());
        timerContainer.Active = isReady && Config.IsTimerEnabled;
        // The timer needs a ready video, so the player loses no time while one is loading.
        if (timerContainer.Active && countdown == null) StartCountdown(Config.Timer ?? DefaultSeconds);
    }

    void StartCountdown(int seconds)
    {
        // The part falls evenly from 1 to 0, and its end closes the screen without the multiplier.
        countdown = Tween.To(this, () => 1f, Show, 0, seconds).Ease(Ease.Linear).OnEnd(gameEvents.InvokeCloseCoinsForWinsScreen);

        void Show(float part)
        {
            timerCounter.Fill = part;
            // Rounded up, so that 0 appears only at the end: with 5 seconds, half way is 2.5 and
            // shows 3.
            secondsLeft = (int)MathF.Ceiling(part * seconds);
            timerText.Text = secondsLeft.ToString(CultureInfo.InvariantCulture);
        }
    }

    void ShowRewardedVideo()
    {
        // It would run on behind the video, and close the screen before the reward.
        Stop();
        // Runs up to its first real wait before the click is logged, so input is already blocked
        // by then. The seconds left stay as they were when the countdown was stopped.
        Show().Forget();
        var (screen, time) = Config.IsTimerEnabled
            ? (TileGameScreenNames.CoinsForWinsScreenTimer, Config.Timer ?? DefaultSeconds)
            : (TileGameScreenNames.CoinsForWinsScreenDefault, Config.Timer);
        CoinsForWinsAnalytics.LogScreenInteraction(screen, "rewarded_button", TileGameAnalytics.GameScreenName, time, Config.IsTimerEnabled ? secondsLeft : null);

        async Task Show()
        {
            var isRewarded = false;
            navigation.DisableInput(BlockReason);
            try
            {
                var isRandomMode = TileGameAnalytics.IsRandomLevel(gameModel.TypeFlowHelper?.GameTypeFlow);
                isRewarded = await adManager.ShowRewardedVideoAsync(isRandomMode ? "random_multiply_coins_for_wins" : "multiply_coins_for_wins").OrGoOn();
            }
            finally
            {
                // In a finally block, so that a video that fails does not leave the input blocked.
                navigation.EnableInput(BlockReason);
            }

            // Both outcomes close the screen; a video without a reward ends like a refused offer.
            if (isRewarded) gameEvents.InvokeCloseCoinsForWinsScreenWithMultiplier();
            else gameEvents.InvokeCloseCoinsForWinsScreen();
        }
    }
}

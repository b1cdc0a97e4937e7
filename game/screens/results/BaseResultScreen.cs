/*
 * Carries what the ends of all kinds of games share: the frame, the loss view, the coin bar, the
 * revive and the way home. A derived template calls Build first and then fills ResultScreenState,
 * because the states refer to the LossView that Build creates. When the screen has loaded,
 * GetState of the derived class picks the state, and the result in the intent decides between
 * ShowWin and ShowLoss. ButtonsBlock switches the whole tree of controls off while somebody holds
 * it.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Ends a game: tells how it went, and leads on.</summary>
public abstract class BaseResultScreen<TStates, TIntent> : UIScreen<TIntent>
    where TStates : struct, Enum where TIntent : BaseResultIntent
{
    protected const string GameEnd = "Game_End";

    /// <summary>
    /// Sits on the root of the tree, so one switch reaches the buttons of the loss view and of the
    /// derived content alike.
    /// </summary>
    readonly UiGroup buttons = new();
    readonly WinEffects winEffects = WinEffects.Create();
    readonly CoinsBalanceBar coinsBalanceBar = CoinsBalanceBar.Template.Create();
    LocalisedLabel title = null!;
    ReviveUiHelper reviveUiHelper = null!;
    [Service] readonly SoundsContainer sounds = null!;
    [Service] readonly HardLevelVisualsHelper hardLevelVisualsHelper = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    [Service] readonly Blocks blocks = null!;

    protected UIState<TStates> ResultScreenState { get; set; } = null!;

    protected PopupFrame Frame { get; private set; } = null!;

    protected LossView LossView { get; private set; } = null!;

    [field: Service]
    protected ITileGameChapterLevelManager ChapterLevelManager { get; } = null!;

    [field: Service]
    protected IGameModel GameModel { get; } = null!;

    [field: Service]
    protected GameProcess GameProcess { get; } = null!;

    /// <summary>What comes over the result now is a prize for the win, and stands in its light.</summary>
    protected bool IsPaying { private get; set; }

    /// <summary>
    /// False for both kinds of loss; whether a revive is possible has to be asked separately.
    /// </summary>
    protected bool IsGameWon => Intent.CompletionResult == GameCompletionResult.Victory;

    protected bool IsGameLostWithReviveAvailable => Intent.CompletionResult == GameCompletionResult.LossRevivable;

    protected IFlowAdPlacements FlowAdPlacements => GameModel.TypeFlowHelper!.AdPlacements;

    /// <summary>Whoever holds it keeps the player on the screen.</summary>
    protected CommonBlock ButtonsBlock => blocks.ResultScreenNavigationButtonBlocks;

    /// <summary>
    /// IsPaying is read at the moment of covering, so a derived screen must set it before the prize
    /// appears. Otherwise the effects are treated as covered by an ordinary screen.
    /// </summary>
    public override void OnSuspend()
    {
        base.OnSuspend();
        if (IsPaying) winEffects.IsBehindPrize = true;
        else winEffects.IsCovered = true;
    }

    /// <summary>
    /// Clears both flags, since IsPaying may have changed while the screen was covered and no
    /// longer tells which one was set.
    /// </summary>
    public override void OnResume()
    {
        base.OnResume();
        winEffects.IsCovered = winEffects.IsBehindPrize = false;
    }

    protected abstract TStates GetState();

    /// <summary>The tree of the screen: what a loss shows is the same everywhere, what a win shows is the content.</summary>
    protected SceneObject Build(WaySign sign, Action home, Action replay, params SceneObject[] content)
    {
        // The back key must not close the screen past the checks that derived classes make in
        // OnAndroidBackPressed.
        AndroidBackClosesScreen = false;
        var coinsAnimator = FlyingCoinsAnimator.Template.Create();
        var reviveButton = ReviveButtonView.Create(OnClickRevive, OnClickReviveForAdvert);
        reviveUiHelper = new() { CoinsAnimator = coinsAnimator, CoinsBalanceBar = coinsBalanceBar, ReviveCoin = reviveButton.Coin };
        // The parent is the row that ReviveButtonView.Create puts around the coin button and the
        // advert button, so both move into the loss view together.
        LossView = LossView.Create(reviveButton.Object.Parent!, sign, home, replay);
        var ribbon = PopupFrame.Title("result_screen_win/title");
        // Kept because the ribbon starts with the title of a win, and ShowLoss has to replace it.
        title = ribbon.Get<LocalisedLabel>()!;

        var tree = PopupFrame.Build(this, new(960, 1236), ribbon, null, [LossView.Object, .. content]);
        Frame = tree.Get<PopupFrame>()!;
        Frame.Behind.Add(winEffects.Object);
        tree.Add(buttons);
        tree.Add(reviveUiHelper);
        tree.Add(coinsBalanceBar.Object.At(Anchors.Top, 0, -61));
        tree.Add(coinsAnimator.Object);
        return tree;
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        // Throws if the derived template has not assigned the states after Build.
        ResultScreenState.SetState(GetState());
        Frame.UseRibbonOf(Intent.LevelType);
        ButtonsBlock.BlockedStatusUpdated += SetButtonsBlocked;
        // The event tells of changes only. A block that was already held when the screen opened
        // has to be applied by hand.
        SetButtonsBlocked(ButtonsBlock.IsBlocked);
        coinsBalanceBar.Show(true);
        if (IsGameWon) ShowWin();
        else ShowLoss();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The block comes from a service, and a handler left on it would keep this screen
        // reachable and be called after its end.
        ButtonsBlock.BlockedStatusUpdated -= SetButtonsBlocked;
    }

    /// <summary>Leaves the game, through an advert if there is one.</summary>
    protected async Task GoHome()
    {
        // Held until the method ends, so the dimming spans both the advert and the exit from the
        // game.
        using var dimming = BackdropKeeper.Hold(Navigation);
        await adManager.ShowInterstitialAsync(IsGameWon ? FlowAdPlacements.GameWonToHome : FlowAdPlacements.GameLostToHome).OrGoOn();
        await GameProcess.ExitGame(GameEnd);
    }

    protected void LogResultScreenInteraction(string element) => TileGameAnalytics.LogResultScreenInteraction(
        element,
        TileGameAnalytics.GetAnalyticsLevelNumber(GameModel),
        Intent.CompletionResult,
        GameModel.TypeFlowHelper!.GameTypeFlow,
        GameModel.GetGameStateData().IsHardLevelVisuals);

    void SetButtonsBlocked(bool isBlocked) => buttons.Interactable = !isBlocked;

    void ShowWin()
    {
        sounds.SoundVictory.Play();
        winEffects.Play();
    }

    void ShowLoss()
    {
        sounds.SoundLoss.Play();
        title.Term = "result_screen_loss/title";
        // The paper takes the height that the loss view answers: 1294 with the revive offer, 470
        // without.
        Frame.Height = LossView.Show(IsGameLostWithReviveAvailable, hardLevelVisualsHelper.GetIsHardLevelVisuals(GameModel));

        // The game's own bar is covered now. This one leads to coins for a revive.
        blocks.CoinBalanceBarBlock.Unblock(GameProcess.GameIsFinished);
        coinsBalanceBar.ShowShopButton();
    }

    void OnClickRevive() => reviveUiHelper.TryToRevive(TileGameScreenNames.GameEndLoseOptions, FlowAdPlacements.GameLostToRevived, CloseTask, Leave);

    /// <summary>
    /// Differs from OnClickRevive in the helper's method alone; the screen name, the placement and
    /// the closing callbacks are the same.
    /// </summary>
    void OnClickReviveForAdvert() =>
        reviveUiHelper.ReviveWithRewardedVideo(TileGameScreenNames.GameEndLoseOptions, FlowAdPlacements.GameLostToRevived, CloseTask, Leave);
}

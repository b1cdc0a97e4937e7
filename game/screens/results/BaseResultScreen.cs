using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Ends a game: tells how it went, and leads on.</summary>
public abstract class BaseResultScreen<TStates, TIntent> : UIScreen<TIntent>
    where TStates : struct, Enum where TIntent : BaseResultIntent
{
    protected const string GameEnd = "Game_End";

    [Service] readonly SoundsContainer sounds = null!;
    [Service] readonly ITileGameChapterLevelManager chapterLevelManager = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    [Service] readonly Blocks blocks = null!;
    bool isClosing;

    protected UIState<TStates> ResultScreenState { get; set; } = null!;

    protected PopupFrame Frame { get; set; } = null!;

    protected CoinsBalanceBar CoinsBalanceBar { get; set; } = null!;

    /// <summary>Pays for a revive that the player has asked for.</summary>
    protected ReviveUiHelper ReviveUiHelper { get; set; } = null!;

    [field: Service]
    protected IGameModel GameModel { get; } = null!;

    [field: Service]
    protected GameProcess GameProcess { get; } = null!;

    protected bool IsGameWon => Intent.CompletionResult == GameCompletionResult.Victory;

    protected IFlowAdPlacements FlowAdPlacements => GameModel.TypeFlowHelper!.AdPlacements;

    /// <summary>Once: below it lies the game.</summary>
    public override void Close()
    {
        if (isClosing) return;
        isClosing = true;
        base.Close();
    }

    protected abstract TStates GetState();

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        CoinsBalanceBar.Show(true);
        if (IsGameWon) return;

        // The game's own bar is covered now. This one leads to coins for a revive.
        blocks.CoinBalanceBarBlock.Unblock(GameProcess.GameIsFinished);
        CoinsBalanceBar.ShowShopButton();
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        ResultScreenState.SetState(GetState());
        if (Intent.LevelType == LevelType.Match4) Frame.UseBlueRibbon();
        (IsGameWon ? sounds.SoundVictory : sounds.SoundLoss).Play();
    }

    protected void OnClickRevive() => ReviveUiHelper.TryToRevive(TileGameScreenNames.GameEndLoseOptions, FlowAdPlacements.GameLostToRevived, CloseTask, Close);

    protected void OnClickReviveForAdvert() =>
        ReviveUiHelper.ReviveWithRewardedVideo(TileGameScreenNames.GameEndLoseOptions, FlowAdPlacements.GameLostToRevived, CloseTask, Close);

    /// <summary>Leaves the game, through an advert if there is one.</summary>
    protected async Task GoHome()
    {
        await adManager.ShowInterstitialAsync(IsGameWon ? FlowAdPlacements.GameWonToHome : FlowAdPlacements.GameLostToHome).OrGoOn();
        await GameProcess.ExitGame(GameEnd);
    }

    protected void LogResultScreenInteraction(string element) => TileGameAnalytics.LogResultScreenInteraction(
        element,
        TileGameAnalytics.GetAnalyticsLevelNumber(GameModel),
        Intent.CompletionResult,
        GameModel.TypeFlowHelper!.GameTypeFlow,
        chapterLevelManager.ChaptersConfig?.GetChapterLevelConfig(GameModel.LevelNumber)?.IsHardVisualsLevel ?? false);
}

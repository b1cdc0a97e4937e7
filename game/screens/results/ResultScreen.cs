/*
 * Shows the end of a map level. A win runs its animation and the payment of a timed event side by
 * side, and then stays with three buttons or leaves by itself. A loss shows the shared loss view,
 * with the event beneath it if there is one. Leaving or replaying first asks IResultScreenEvents
 * whether the player must confirm. A touch anywhere finishes the animation and cuts short the wait
 * before leaving.
 */
using Engine;

namespace Tiles;

/// <summary>Ends a level of the map. All buttons work at once; a tap ends the show behind them.</summary>
public sealed class ResultScreen : BaseResultScreen<ResultScreenStates, ResultIntent>, IPressable
{
    const string HomeBlockReason = "HomeButtonAlreadyPressed";
    const string EventBlockReason = "EventRewardAnimation";

    /// <summary>A place that has just begun has some of its colours already.</summary>
    const float FirstColours = 1 / 3f;

    /// <summary>How long the end of the show can be seen before the screen leaves by itself.</summary>
    const double SecondsBeforeRewards = 0.55;
    const double SecondsBeforeFirstMap = 1.3;

    /// <summary>
    /// Added to the paper of a win, and to the position of the event, when the screen does not
    /// close by itself.
    /// </summary>
    const float ButtonsHeight = 190;

    public static readonly Template<ResultScreen> Template = new(screen =>
    {
        screen.winView = WinView.Create();
        var next = Pieces.PlayButton(new(480, 156), "result_screen_win/next", screen.OnClickNextLevel);
        next.Name = "Next";
        screen.nextButtonVisuals = next.Get<ButtonVisuals>()!;
        var buttons = ResultButtons.Row(
            ResultButtons.Small(WaySign.Map, screen.OnClickHome), next, ResultButtons.Small(WaySign.Replay, screen.OnClickReplayLevel));
        var tree = screen.Build(WaySign.Map, screen.OnClickHome, screen.OnClickReplayLevel, screen.winView.Object, buttons, screen.eventPlace);
        // One state serves both kinds of loss, because LossView itself tells them apart.
        screen.ResultScreenState = new()
        {
            [ResultScreenStates.Victory] = new(screen.winView.Object, buttons),
            [ResultScreenStates.VictoryWithoutButtons] = new(screen.winView.Object),
            [ResultScreenStates.Loss] = new(screen.LossView.Object),
        };
        return tree;
    });

    /// <summary>For what a timed event has to show.</summary>
    readonly SceneObject eventPlace = new("Event") { Active = false, Box = { Anchors = Anchors.MiddleAt(0.5f, 0), Size = new(820, 150) } };

    readonly TaskCompletionSource skipped = new();
    WinView winView = null!;
    ButtonVisuals nextButtonVisuals = null!;
    /// <summary>
    /// Set in ShowWin, and read when the button is pressed.
    /// </summary>
    int nextLevel;
    [Service] readonly HardLevelVisualsHelper hardLevelVisualsHelper = null!;
    [Service] readonly SagaPlayLevelHandler sagaPlayLevelHandler = null!;
    [Service] readonly IRecords records = null!;
    [Service] readonly IResultScreenEvents resultScreenEvents = null!;

    /// <summary>The win has brought the player further along the map.</summary>
    bool IsNewWin => Intent.SagaProgressData is { IsRandomMode: false, IsRepeatedLevel: false };

    /// <summary>
    /// On its second showing the screen stays, even if the intent still asks for closing.
    /// </summary>
    bool ClosesByItself => Intent is { ShouldAutoClose: true, IsReshow: false };

    /// <summary>To the map. Works on after the screen has closed by itself.</summary>
    public void OnClickHome()
    {
        // True means that a popup has taken over and will call one of the two actions. False means
        // that nobody was asked, so the player leaves at once.
        if (!ShowConfirmation(() => GameProcess.ExitGame(GameEnd).Forget(), Leave)) LeaveForMap().Forget();

        async Task LeaveForMap()
        {
            // Held until GoHome has ended, so the buttons stay off during the advert and a second
            // tap cannot start another exit.
            using var hold = ButtonsBlock.Hold(HomeBlockReason);
            LogResultScreenInteraction("map");
            await GoHome();
        }
    }

    public GameCompletionResult GetCompletionResult() => Intent.CompletionResult;

    /// <summary>Nobody gives a game up by mistake that can still be won.</summary>
    public override void OnAndroidBackPressed()
    {
        if (!ClosesByItself && !IsGameLostWithReviveAvailable && !ButtonsBlock.IsBlocked) OnClickHome();
    }

    void IPressable.PointerDown(PointerEvent e)
    {
        winView.Finish();
        skipped.TrySetResult();
    }

    protected override ResultScreenStates GetState() =>
        !IsGameWon ? ResultScreenStates.Loss
        : ClosesByItself ? ResultScreenStates.VictoryWithoutButtons
        : ResultScreenStates.Victory;

    protected override void OnScreenLoaded()
    {
        // Has to run first: for a loss it sets the frame height, to which ShowEvent adds.
        base.OnScreenLoaded();
        if (IsGameWon) ShowWin().Forget();
        else if (FindEvent() is { } timedEvent) ShowEvent(timedEvent);
    }

    void OnClickNextLevel()
    {
        Close();
        sagaPlayLevelHandler.PlayNextLevel(nextLevel, GameEnd, FlowAdPlacements.GameWonToNextLevel);
    }

    void OnClickReplayLevel()
    {
        Close();
        LogResultScreenInteraction("replay");
        // Replays at once if there is nothing to confirm; otherwise the popup calls Replay when
        // the player gives up.
        if (!ShowConfirmation(Replay, () => { })) Replay();

        void Replay() => GameProcess.ReplayGame(GameEnd, FlowAdPlacements.GameLostToReplay);
    }

    bool ShowConfirmation(Action giveUp, Action goOn) =>
        resultScreenEvents.ShowConfirmationScreen(Intent.CompletionResult, FlowAdPlacements.GameLostToRevived, giveUp, goOn);

    async Task ShowWin()
    {
        var chest = IsNewWin ? Intent.RewardProgressData : null;
        // Set before PayEvent starts, because ShowEvent lengthens the paper from this height.
        Frame.Height = WinView.HeightFor(chest) + (ClosesByItself ? 0 : ButtonsHeight);
        nextLevel = sagaPlayLevelHandler.GetNextLevel();
        nextButtonVisuals.SetHardLevelVisuals(hardLevelVisualsHelper.GetIsHardLevelVisuals(nextLevel));
        var chapter = ChapterLevelManager.ChaptersConfig?.GetChapter(GameModel.LevelNumber);
        winView.SetPlace(Intent.ThumbnailSprite, chapter?.Name);
        winView.SetProgress(Intent.SagaProgressData);

        var won = records.MaxLevelNumberWon;
        // After a new win of level 12 the picture goes from 11 to 12. A repeated level or a second
        // showing has the same value twice, so nothing grows.
        var wonBefore = IsNewWin && !Intent.IsReshow ? won - 1 : won;
        await Task.WhenAll(winView.Play(PartWon(wonBefore), PartWon(won), chest), PayEvent()).OrGoOn();
        if (!ClosesByItself) return;
        // A touch during the animation has already completed skipped, and then the screen leaves
        // without this wait.
        await Task.WhenAny(Wait.Seconds(Intent.ShouldGoToMapAfterFirstLevel ? SecondsBeforeFirstMap : SecondsBeforeRewards).AsTask(), skipped.Task);
        Leave();

        // In a chapter of 20 levels that starts at 21, level 30 gives 10 / 20, and so 1/3 + 2/3 *
        // 0.5 = 2/3. Level 20 gives the first third and level 40 the full 1. Without a chapter the
        // picture has all its colours.
        float PartWon(int level) => chapter == null ? 1
            : FirstColours + (1 - FirstColours) * Math.Clamp((level - chapter.LevelNumberStart + 1f) / chapter.LevelsCount, 0, 1);
    }

    async Task PayEvent()
    {
        // The second showing comes after the rewards, so nothing is paid again.
        if (Intent.IsReshow || FindEvent() is not { HasProgress: true } timedEvent) return;
        using var hold = ButtonsBlock.Hold(EventBlockReason);
        ShowEvent(timedEvent);
        // Set before the rewards start, so that a screen they open over this one counts as a prize
        // in OnSuspend.
        IsPaying = true;
        await timedEvent.GiveRewards().OrGoOn();
        IsPaying = false;
    }

    /// <summary>
    /// A loss has no saga data and so counts as not repeated.
    /// </summary>
    IResultScreenEvent? FindEvent() => resultScreenEvents.GetEvent(Intent.CompletionResult, Intent.SagaProgressData is { IsRepeatedLevel: true });

    /// <summary>Above the buttons, on a longer paper.</summary>
    void ShowEvent(IResultScreenEvent timedEvent)
    {
        Frame.Height += timedEvent.Height;
        // With buttons and an event 150 high the middle lies at 40 + 190 + 75 = 305 from the lower
        // edge.
        eventPlace.Box.Position = new(0, 40 + (ClosesByItself ? 0 : ButtonsHeight) + timedEvent.Height / 2);
        eventPlace.Active = true;
        timedEvent.AddContent(eventPlace);
    }
}

using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Ends a level of the map. All buttons work at once; a tap ends the show behind them.</summary>
public sealed class ResultScreen : BaseResultScreen<ResultScreenStates, ResultIntent>, IPressable
{
    const string HomeBlockReason = "HomeButtonAlreadyPressed";
    const string EventBlockReason = "EventRewardAnimation";

    /// <summary>How long the end of the show can be seen before the screen leaves by itself.</summary>
    const double SecondsBeforeRewards = 0.55;
    const double SecondsBeforeFirstMap = 1.3;

    const float ChestHeight = 170;
    const float ButtonsHeight = 190;
    const float EventHeight = 230;

    /// <summary>Paper shoots up behind the ribbon.</summary>
    static readonly ParticleSettings Fountain = MapEffects.Scraps with
    {
        Burst = 60,
        Maximum = 60,
        Speed = (900, 2000),
        Shape = ParticleShape.Cone,
        ShapeSize = new(68),
    };

    public static readonly Template<ResultScreen> Template = new(screen =>
    {
        var title = PopupFrame.Title("result_screen_win/title");
        screen.title = title.Get<LocalisedLabel>()!;
        screen.winView = WinView.Create();
        screen.hand = HandPicture.Create();
        screen.CoinsBalanceBar = CoinsBalanceBar.Template.Create();
        var coinsAnimator = FlyingCoinsAnimator.Template.Create();
        var reviveButton = ReviveButtonView.Create(screen.OnClickRevive, screen.OnClickReviveForAdvert);
        screen.ReviveUiHelper = new() { CoinsAnimator = coinsAnimator, CoinsBalanceBar = screen.CoinsBalanceBar, ReviveCoin = reviveButton.Coin };

        var next = Pieces.PlayButton(new(480, 156), "result_screen_win/next", screen.OnClickNextLevel);
        var replay = Pieces.PlayButton(new(520, 156), "result_screen_loss/replay", screen.OnClickReplayLevel);
        (next.Name, replay.Name) = ("Next", "Replay");
        (screen.nextButtonVisuals, screen.replayButtonVisuals) = (next.Get<ButtonVisuals>()!, replay.Get<ButtonVisuals>()!);
        var victoryButtons = Buttons(Small("Map", Art.Map, screen.OnClickHome), next, Small("Replay", Art.Replay, screen.OnClickReplayLevel));
        var lossButtons = Buttons(Small("Map", Art.Map, screen.OnClickHome), replay);
        var revivableButtons = Buttons(Wide("Map", "result_screen_loss/map", Art.Map, screen.OnClickHome), Wide("Replay", "result_screen_loss/replay", Art.Replay, screen.OnClickReplayLevel));

        var reason = Texts.Place(Texts.Heading(46), "result_screen_loss/hand_full", Anchors.MiddleAt(0.5f, 1), new(800, 70), new(0, -153));
        var hand = screen.hand.Object.At(Anchors.MiddleAt(0.5f, 1), 0, -300);
        hand.Scale = new(0.83f);
        var offer = ReviveOffer(reviveButton.Object.Parent!);
        screen.ResultScreenState = new()
        {
            [ResultScreenStates.Victory] = new(screen.winView.Object, victoryButtons),
            [ResultScreenStates.VictoryWithoutButtons] = new(screen.winView.Object),
            [ResultScreenStates.Loss] = new(reason, lossButtons),
            [ResultScreenStates.LossRevivable] = new(reason, hand, offer, revivableButtons),
        };
        var popup = PopupFrame.Build(
            screen, new(960, 1236), title, null, screen.winView.Object, reason, hand, offer, screen.eventPlace,
            new("Buttons") { Box = { Anchors = Anchors.Fill }, Components = [screen.buttons], Children = [victoryButtons, lossButtons, revivableButtons] });
        screen.AndroidBackClosesScreen = false;
        screen.Frame = popup.Get<PopupFrame>()!;
        screen.Frame.Behind.Add(screen.rays);
        screen.Frame.Behind.Add(new SceneObject("Scraps") { Box = { Position = new(0, 480) }, Components = [screen.scraps, screen.stars] });
        popup.Add(screen.ReviveUiHelper);
        popup.Add(screen.CoinsBalanceBar.Object.At(Anchors.Top, 0, -61));
        popup.Add(coinsAnimator.Object);
        return popup;

        static SceneObject Small(string name, Sprite glyph, Action clicked) =>
            Pieces.Button(name, ButtonStyle.Paper, new(146), clicked, Pieces.Picture(glyph, 78, Inks.Brown, new(0, 4)));

        static SceneObject Wide(string name, string term, Sprite glyph, Action clicked) => Pieces.Button(
            name, ButtonStyle.Paper, new(414, 130), clicked, Pieces.Line(20, Pieces.Sign(glyph, 66, Inks.Brown), Texts.Fill(Texts.On(ButtonStyle.Paper, 50), term)));

        static SceneObject Buttons(params SceneObject[] buttons) =>
            new("Row") { Box = { Anchors = Anchors.MiddleAt(0.5f, 0), Size = new(860, 156), Position = new(0, 143) }, Components = [new Row { Gap = new(30, 0) }], Children = buttons };
    });

    readonly UiGroup buttons = new();
    readonly SceneObject rays = new("Rays") { Box = { Size = new(2300), Position = new(0, 480) }, Components = [new Image { Sprite = Art.Rays, Color = Color.White.WithAlpha(0.5f) }] };
    readonly Particles scraps = new() { Settings = Fountain };
    readonly Particles stars = new() { Settings = Fountain with { Sprite = Art.Star, Burst = 14, Maximum = 14, Size = (36, 56), Colors = [Color.White] } };

    /// <summary>For what a timed event has to show.</summary>
    readonly SceneObject eventPlace = new("Event") { Active = false, Box = { Anchors = Anchors.MiddleAt(0.5f, 0), Size = new(820, EventHeight - 30) } };

    readonly TaskCompletionSource skipped = new();
    LocalisedLabel title = null!;
    WinView winView = null!;
    HandPicture hand = null!;
    ButtonVisuals nextButtonVisuals = null!;
    ButtonVisuals replayButtonVisuals = null!;
    [Service] readonly HardLevelVisualsHelper hardLevelVisualsHelper = null!;
    [Service] readonly SagaPlayLevelHandler sagaPlayLevelHandler = null!;
    [Service] readonly ITileGameChapterLevelManager chapterLevelManager = null!;
    [Service] readonly IRecords records = null!;
    [Service] readonly IResultScreenEvents resultScreenEvents = null!;
    [Service] readonly Blocks blocks = null!;

    /// <summary>The win has brought the player further along the map.</summary>
    bool IsProgress => Intent is { IsReshow: false, SagaProgressData: { IsRandomMode: false, IsRepeatedLevel: false } };

    bool ClosesByItself => Intent is { ShouldAutoClose: true, IsReshow: false };

    CommonBlock ButtonsBlock => blocks.ResultScreenNavigationButtonBlocks;

    /// <summary>To the map. Works on after the screen has closed by itself.</summary>
    public void OnClickHome()
    {
        if (!ShowConfirmation(() => GameProcess.ExitGame(GameEnd).Forget(), Close)) LeaveForMap().Forget();

        async Task LeaveForMap()
        {
            using var hold = ButtonsBlock.Hold(HomeBlockReason);
            LogResultScreenInteraction("map");
            await GoHome();
        }
    }

    public override void OnAndroidBackPressed()
    {
        if (!ClosesByItself && !ButtonsBlock.IsBlocked) OnClickHome();
    }

    void IPressable.PointerDown(PointerEvent e)
    {
        winView.Finish();
        skipped.TrySetResult();
    }

    protected override ResultScreenStates GetState() => Intent.CompletionResult switch
    {
        GameCompletionResult.Victory => ClosesByItself ? ResultScreenStates.VictoryWithoutButtons : ResultScreenStates.Victory,
        GameCompletionResult.LossRevivable => ResultScreenStates.LossRevivable,
        _ => ResultScreenStates.Loss,
    };

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        title.Term = IsGameWon ? "result_screen_win/title" : "result_screen_loss/title";
        rays.Active = IsGameWon;
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        ButtonsBlock.BlockedStatusUpdated += SetButtonsBlocked;
        SetButtonsBlocked(ButtonsBlock.IsBlocked);
        Show().Forget();
    }

    protected override void OnFrame(float delta) => rays.Degrees += new Vector3(0, 0, delta * 15);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ButtonsBlock.BlockedStatusUpdated -= SetButtonsBlocked;
    }

    /// <summary>The last tiles could go back to the board.</summary>
    static SceneObject ReviveOffer(SceneObject buttons)
    {
        var tape = Pieces.Picture(Art.Tape, 46).At(Anchors.MiddleAt(0.08f, 1));
        tape.Degrees = new(0, 0, 7);
        return new("Revive Offer")
        {
            Box = { Anchors = Anchors.Top, Size = new(866, 600), Position = new(0, -440) },
            Components = [new Image { Sprite = Art.Card }],
            Children =
            [
                new("Rays") { Box = { Anchors = Anchors.MiddleAt(0.5f, 0.76f), Size = new(400) }, Components = [new Image { Sprite = Art.Rays, Color = Inks.Sun.WithAlpha(0.45f) }] },
                Pieces.Picture(Art.Lifebuoy, 190).At(Anchors.MiddleAt(0.5f, 0.76f)),
                Texts.Place(Texts.Heading(56), "result_screen_loss/keep_going", Anchors.MiddleAt(0.5f, 0.5f), new(780, 76), new(0, -4)),
                Texts.Place(Texts.Sentence(33), "result_screen_loss/tiles_go_back", Anchors.MiddleAt(0.5f, 0.5f), new(780, 80), new(0, -70)),
                buttons.At(Anchors.Bottom, 0, 32),
                tape,
            ],
        };
    }

    void OnClickNextLevel()
    {
        Close();
        sagaPlayLevelHandler.PlayNextLevel(GameEnd, FlowAdPlacements.GameWonToNextLevel);
    }

    void OnClickReplayLevel()
    {
        Close();
        LogResultScreenInteraction("replay");
        if (!ShowConfirmation(Replay, () => { })) Replay();

        void Replay() => GameProcess.ReplayGame(GameEnd, FlowAdPlacements.GameLostToReplay);
    }

    bool ShowConfirmation(Action giveUp, Action goOn) =>
        resultScreenEvents.ShowConfirmationScreen(Intent.CompletionResult, FlowAdPlacements.GameLostToRevived, giveUp, goOn);

    void SetButtonsBlocked(bool isBlocked) => buttons.Interactable = !isBlocked;

    async Task Show()
    {
        if (IsGameWon) await ShowWin().OrGoOn();
        else ShowLoss();
        if (!ClosesByItself) return;
        await Task.WhenAny(Wait.Seconds(Intent.ShouldGoToMapAfterFirstLevel ? SecondsBeforeFirstMap : SecondsBeforeRewards).AsTask(), skipped.Task);
        if (this.Exists()) Close();
    }

    async Task ShowWin()
    {
        var chest = Intent.SagaProgressData is { IsRandomMode: false, IsRepeatedLevel: false } ? Intent.RewardProgressData : null;
        var chapter = chapterLevelManager.ChaptersConfig?.GetChapter(GameModel.LevelNumber);
        Frame.Height = 876 + (chest == null ? 0 : ChestHeight) + (ClosesByItself ? 0 : ButtonsHeight);
        nextButtonVisuals.SetHardLevelVisuals(hardLevelVisualsHelper.GetIsHardLevelVisuals(GameModel.LevelNumber + 1));
        winView.SetPlace(Intent.ThumbnailSprite, chapter?.Name);
        winView.SetProgress(Intent.SagaProgressData);
        scraps.Play();
        stars.Play();

        var won = records.MaxLevelNumberWon;
        await Task.WhenAll(winView.Play(PartWon(IsProgress ? won - 1 : won), PartWon(won), chest), PayEvent());

        float PartWon(int level) => chapter == null ? 1 : Math.Clamp((level - chapter.LevelNumberStart + 1f) / chapter.LevelsCount, 0, 1);
    }

    async Task PayEvent()
    {
        if (Intent.IsReshow || FindEvent() is not { HasProgress: true } timedEvent) return;
        using var hold = ButtonsBlock.Hold(EventBlockReason);
        ShowEvent(timedEvent);
        await timedEvent.GiveRewards().OrGoOn();
    }

    IResultScreenEvent? FindEvent() => resultScreenEvents.GetEvent(Intent.CompletionResult, Intent.SagaProgressData is { IsRepeatedLevel: true });

    /// <summary>Above the buttons, on a longer paper.</summary>
    void ShowEvent(IResultScreenEvent timedEvent)
    {
        Frame.Height += EventHeight;
        eventPlace.Box.Position = new(0, (ClosesByItself ? 40 : 40 + ButtonsHeight) + EventHeight / 2);
        eventPlace.Active = true;
        timedEvent.AddContent(eventPlace);
    }

    void ShowLoss()
    {
        var isRevivable = Intent.CompletionResult == GameCompletionResult.LossRevivable;
        Frame.Height = isRevivable ? 1294 : 470;
        hand.Show();
        if (isRevivable && FindEvent() is { } timedEvent) ShowEvent(timedEvent);
        replayButtonVisuals.SetHardLevelVisuals(hardLevelVisualsHelper.GetIsHardLevelVisuals(GameModel.LevelNumber));
    }
}

/*
 * Builds one bar with the buttons of several screens and shows a different set of them per state.
 * The template creates every button once, files them by type in Buttons and labels, and lists for
 * each state which ones belong to it; SetState picks the list. Screens attach their taps through
 * SubscribeClick and change texts through the two localization setters. From OnStarted to
 * OnDestroyed each button also follows the block of its own type.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The buttons that lead from screen to screen. Their blocks switch them off; what a tap does is up to their screen.</summary>
public sealed class NavigationButtons : Component
{
    /// <summary>Of the bar at the lower edge of a screen.</summary>
    public const float BarHeight = 260;

    const float SideButton = 176;
    const float MainButtonHeight = 172;

    /// <summary>The bar of the map and of the daily challenge.</summary>
    public static readonly Template<NavigationButtons> Template = new(bar =>
    {
        var settings = Side("Settings", Art.Gear, Anchors.Left);
        var backToMap = Side("Back To Map", Art.Map, Anchors.Left);
        var playLevel = Pieces.PlayButton(new(580, MainButtonHeight), "2.02/home/play_level_n", null);
        var playChallenge = Pieces.PlayButton(new(580, MainButtonHeight), "Play", null);
        var calendar = Pieces.Picture(Art.Calendar, 88, position: new(0, 30));
        // Kept on the bar, since SetDailyChallengeLocked switches it on and off later.
        bar.dailyChallengeLock = Pieces.Picture(Art.Lock, 60).At(Anchors.TopRight, 8, 8);
        var dailyChallenge = Pieces.Button("Daily Challenge", ButtonStyle.Paper, new(SideButton), null, calendar,
            Texts.Place(Texts.Heading(30), "daily_challenge/unlocked_button", Anchors.FillBottom, new(-52, 38), new(0, 32)), bar.dailyChallengeLock)
            .At(Anchors.Right, -36, -14);
        // Stands in the same place as the daily challenge button, so no state may list both. The
        // same holds for Settings and Back To Map, and for the two play buttons in the centre.
        var today = Pieces.Button("Today", ButtonStyle.Paper, new(SideButton), null, Pieces.Picture(Art.Calendar, 116, position: new(0, 4))).At(Anchors.Right, -36, -14);
        bar.Buttons = new Dictionary<NavigationButtonType, HalvarkButton>
        {
            [NavigationButtonType.Settings] = ButtonOf(settings),
            [NavigationButtonType.PlayLevel] = ButtonOf(playLevel),
            [NavigationButtonType.PlayChallenge] = ButtonOf(playChallenge),
            [NavigationButtonType.DailyChallenge] = ButtonOf(dailyChallenge),
            [NavigationButtonType.BackToMap] = ButtonOf(backToMap),
            [NavigationButtonType.DcToday] = ButtonOf(today),
        };
        // Only buttons whose text is changed from outside have an entry; for other types the
        // localization setters log an error and change nothing.
        bar.labels = new()
        {
            [NavigationButtonType.PlayLevel] = LabelOf(playLevel),
            [NavigationButtonType.PlayChallenge] = LabelOf(playChallenge),
            [NavigationButtonType.DailyChallenge] = LabelOf(dailyChallenge),
        };
        _ = new DailyChallengeButtonInstantiator(dailyChallenge, calendar);
        _ = new DcAvailabilityRedPipIndicator(dailyChallenge);
        bar.playChallengeButtonView = new(playChallenge);
        // Each entry names the buttons of one state. All values of NavigationButtonsStates have
        // one, so a new state needs its own line here.
        bar.uiState = new()
        {
            [NavigationButtonsStates.SagaMapDcOn] = new(settings, playLevel, dailyChallenge),
            [NavigationButtonsStates.SagaMapDcOff] = new(settings, playLevel),
            [NavigationButtonsStates.Game] = new(settings),
            [NavigationButtonsStates.DailyChallenge] = new(backToMap, playChallenge),
            [NavigationButtonsStates.DailyChallengeCompleted] = new(backToMap),
            [NavigationButtonsStates.DailyChallengeLocked] = new(backToMap),
            [NavigationButtonsStates.EmptyScrapbook] = new(backToMap),
            [NavigationButtonsStates.PastScrapbook] = new(backToMap, today),
        };
        return new("Navigation")
        {
            Box = { Anchors = Anchors.FillBottom, Size = new(0, BarHeight) },
            Components = [bar, new NavigationGroup(), new Image { Sprite = Art.NavigationBar }, new HitArea()],
            Children = [settings, backToMap, playLevel.At(Anchors.Center, 0, -10), playChallenge.At(Anchors.Center, 0, -10), dailyChallenge, today],
        };

        static SceneObject Side(string name, Sprite glyph, Anchors side) =>
            Pieces.Button(name, ButtonStyle.Paper, new(SideButton), null, Pieces.Picture(glyph, 92, Inks.Brown, new(0, 4))).At(side, 36, -14);

        static HalvarkButton ButtonOf(SceneObject button) => button.Get<HalvarkButton>()!;

        // Throws unless exactly one label lies below the button, so a second label in one of these
        // three buttons breaks the template.
        static LocalisedLabel LabelOf(SceneObject button) => button.Below<LocalisedLabel>().Single();
    });

    /// <summary>
    /// What OnDestroyed has to undo: one entry per block that Follow has subscribed to.
    /// </summary>
    readonly List<Action> leave = [];
    [Service] readonly Blocks blocks = null!;
    Dictionary<NavigationButtonType, LocalisedLabel> labels = [];
    UIState<NavigationButtonsStates> uiState = new();
    SceneObject dailyChallengeLock = null!;
    DcPlayButtonView playChallengeButtonView = null!;

    public IReadOnlyDictionary<NavigationButtonType, HalvarkButton> Buttons { get; set; } = new Dictionary<NavigationButtonType, HalvarkButton>();

    public void SetState(NavigationButtonsStates state) => uiState.SetState(state);

    /// <summary>
    /// The term replaces the one given in the template; parameters are set separately with
    /// SetButtonLocalizeParam.
    /// </summary>
    public void SetButtonLocalizeKey(NavigationButtonType type, string term)
    {
        if (labels.TryGetValue(type, out var label)) label.Term = term;
        else Log.Error($"Changing localization key for button type {type} is not supported!");
    }

    public void SetButtonLocalizeParam(NavigationButtonType type, string name, string value)
    {
        if (labels.TryGetValue(type, out var label)) label.Set(name, value);
        else Log.Error($"Changing localization param for button type {type} is not supported!");
    }

    /// <summary>
    /// Reads the dictionary directly, so unlike SubscribeClick it throws when there is no PlayLevel
    /// button.
    /// </summary>
    public void SetPlayButtonVisuals(bool isHardLevelVisuals) =>
        Buttons[NavigationButtonType.PlayLevel].Object.Get<ButtonVisuals>()!.SetHardLevelVisuals(isHardLevelVisuals);

    public void SetDailyChallengeLocked(bool isLocked) => dailyChallengeLock.Active = isLocked;

    public void SetPlayChallengeSegmentState(DailyChallengeSegmentState state) => playChallengeButtonView.UpdateWithSegmentState(state);

    /// <summary>
    /// Without a button of this type Find logs a warning and the click is attached to nothing.
    /// </summary>
    public void SubscribeClick(NavigationButtonType type, Action click)
    {
        if (Find(type) is { } button) button.Clicked += click;
    }

    /// <summary>
    /// Needs the same delegate that was subscribed; a newly written lambda would remove nothing.
    /// </summary>
    public void UnsubscribeClick(NavigationButtonType type, Action click)
    {
        if (Find(type) is { } button) button.Clicked -= click;
    }

    protected override void OnStarted()
    {
        // The block is looked up by the button's type and must exist for every key of Buttons.
        foreach (var (type, button) in Buttons)
            Follow(blocks.NavigationButtonBlocks.GetNavigationButtonBlock(type)!, isBlocked => button.Interactable = !isBlocked);
    }

    protected override void OnDestroyed()
    {
        foreach (var act in leave) act();
    }

    /// <summary>
    /// Applies the present status first, because the event only tells of later changes and a button
    /// blocked beforehand would otherwise start out usable. The undo step captures the same
    /// delegate that was added, which is what lets it be removed again.
    /// </summary>
    void Follow(CommonBlock block, Action<bool> set)
    {
        set(block.IsBlocked);
        block.BlockedStatusUpdated += set;
        leave.Add(() => block.BlockedStatusUpdated -= set);
    }

    /// <summary>
    /// Missing types are tolerated here with a warning and null, so callers have to check the
    /// result.
    /// </summary>
    HalvarkButton? Find(NavigationButtonType type)
    {
        if (Buttons.TryGetValue(type, out var button)) return button;
        Log.Warning($"No navigation button of type {(int)type}");
        return null;
    }
}

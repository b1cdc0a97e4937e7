/*
 * Builds and runs the settings popup, whose buttons depend on where it was opened from. The
 * template wires the controls; OnScreenLoading then picks the state, reads the switches, fits the
 * height and pauses the game, and OnClose lifts the pause. The switches and buttons ask
 * ControlsBlock before they act. Taking a way out through LeaveOnce sets that block, and in this
 * class it is the next loading of the screen that lifts it.
 */
using System.Numerics;
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Sound, language and help; in a game also the ways out of it.</summary>
public sealed class SettingsScreen : UIScreen<SettingsIntent>
{
    /// <summary>
    /// Passed both when pausing and when resuming, so the two calls name the same pause.
    /// </summary>
    const string PauseReason = "Settings";
    const string ActionClicked = "settings_external_action_button_clicked";
    const int ClicksCountToOpenDebug = 10;
    const float HeightWithoutRows = 386;
    /// <summary>
    /// A switch row of 130 and the column's gap of 24.
    /// </summary>
    const float RowHeight = 154;

    public static readonly Template<SettingsScreen> Template = new(settings =>
    {
        var (line, half) = (new Vector2(828, 136), new Vector2(404, 136));
        var replay = Pieces.TextButton(ButtonStyle.Paper, half, 42, "settings/replay", settings.OnClickReplay, AdMark(settings.replayButtonVisuals = AdVisuals.Template.Create()));
        var home = Pieces.TextButton(ButtonStyle.Coral, half, 42, "settings/leave", settings.OnClickHomeButton, AdMark(settings.mapButtonVisuals = AdVisuals.Template.Create()));
        var tutorial = Pieces.TextButton(ButtonStyle.Paper, half, 42, "settings/tutorial", settings.OnClickTutorial);
        var invite = Pieces.TextButton(ButtonStyle.Paper, half, 42, "settings/invite", settings.OnClickInviteFriends);
        settings.contactUsButton = Pieces.TextButton(ButtonStyle.Paper, line, 42, "settings/support", settings.OnClickContactUsButton);
        settings.helpCenterButton = Pieces.TextButton(ButtonStyle.Paper, line, 42, "settings/help", settings.OnClickHelpCenterButton);
        // Replay and home are the same two objects in both game states, so setting their advert
        // marks once serves either.
        settings.uiState = new()
        {
            [SettingsScreenStates.Home] = new(tutorial, invite),
            [SettingsScreenStates.Game] = new(replay, home),
            [SettingsScreenStates.DailyChallengeGame] = new(replay, home),
        };
        return PopupFrame.Build(settings, new(960, HeightWithoutRows), PopupFrame.Title("settings/title"), settings.Close,
            settings.rows = new SceneObject("Rows")
            {
                Box = { Anchors = Anchors.FillTop, Position = new(0, -140) },
                Components = [new Column { Gap = new(0, 24), Align = Anchors.Top }, new FitToContent { Height = true }],
                Children =
                [
                    settings.Switch("sound", Art.Sound, "#EA4F54", () => settings.soundManager.SoundEnabled, on => settings.soundManager.SoundEnabled = on),
                    settings.Switch("music", Art.Music, "#1FA3A6", () => settings.soundManager.MusicEnabled, on => settings.soundManager.MusicEnabled = on),
                    settings.vibration = settings.Switch("vibration", Art.Vibration, "#4F88E6", () => settings.hapticFeedback.HapticFeedbackEnabled, on => settings.hapticFeedback.HapticFeedbackEnabled = on, "haptic"),
                    SettingsParts.LanguageButton(settings.OnClickLanguage),
                    new("Pair") { Box = { Size = line }, Components = [new Row { Gap = new(20, 0) }], Children = [replay, home, tutorial, invite] },
                    settings.contactUsButton,
                    settings.helpCenterButton,
                ],
            },
            SettingsParts.Link("settings/terms", settings.OnClickTermsButton).At(Anchors.Bottom, -206, 118),
            SettingsParts.Link("settings/privacy", settings.OnClickPrivacyButton).At(Anchors.Bottom, 206, 118),
            new SceneObject("Version")
            {
                Box = { Anchors = Anchors.Bottom, Size = new(400, 66), Position = new(0, 52) },
                Components = [new HalvarkButton { Clicked = settings.OnClickVersion }],
                Children = [Texts.Fill(settings.version = Texts.Sentence(30))],
            });

        static SceneObject AdMark(AdVisuals visuals) => visuals.Object.At(Anchors.TopRight, -16, -16);
    });

    UIState<SettingsScreenStates> uiState = null!;
    /// <summary>
    /// One action for each switch, copying the stored setting into its toggle.
    /// </summary>
    readonly List<Action> readings = [];
    SceneObject rows = null!;
    SceneObject vibration = null!;
    Label version = null!;
    AdVisuals mapButtonVisuals = null!;
    AdVisuals replayButtonVisuals = null!;
    SceneObject contactUsButton = null!;
    SceneObject helpCenterButton = null!;
    int versionClicks;

    [Service] readonly TileGameSoundManager soundManager = null!;
    /// <summary>Only where games are played.</summary>
    [Service(IsOptional = true)] readonly GameProcess? gameProcess = null;
    [Service] readonly SagaPlayLevelHandler sagaPlayLevelHandler = null!;
    [Service] readonly IGameModel gameModel = null!;
    [Service] readonly GamePause gamePause = null!;
    [Service] readonly Blocks blocks = null!;
    [Service] readonly ITileGameHapticFeedback hapticFeedback = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    [Service] readonly AdVisualsHelper adVisualsHelper = null!;
    [Service] readonly IGameServer gameServer = null!;

    CommonBlock ControlsBlock => blocks.SettingsPopupControlsBlock;

    /// <summary>
    /// Leaves exactly one of the two support buttons active: the help centre where the support desk
    /// is available, otherwise the contact button.
    /// </summary>
    public void Inject()
    {
        helpCenterButton.Active = TileGameConfig.SupportDeskAvailable;
        contactUsButton.Active = !helpCenterButton.Active;
    }

    public override void OnClose()
    {
        base.OnClose();
        gamePause.SetPause(false, PauseReason);
    }

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        uiState.SetState(Intent.State);
        version.Text = $"{SDK.Stats.AppVersion} ({BuildNumber.GetBuildNumber()})";
        // Runs the getters now, not when the template made the toggles, so the switches show the
        // settings as they stand at this loading.
        readings.ForEach(read => read());
        vibration.Active = hapticFeedback.IsSupported;
        // Counts only active rows, so the vibration row has to be settled before this; the pair of
        // buttons counts as one row. With vibration supported and one support button showing, six
        // rows are active: 386 + 6 * 154 = 1310. Without vibration it is 1156.
        Object.Get<PopupFrame>()!.Height = HeightWithoutRows + rows.Children.Count(row => row.Active) * RowHeight;
        // The marks sit on buttons that only the game states show, and the placements come from a
        // TypeFlowHelper that is taken to be there.
        if (Intent.State != SettingsScreenStates.Home) UpdateButtonAdVisuals(gameModel.TypeFlowHelper!.AdPlacements);
        TileGameAnalytics.LogScreenShown("Settings", SourceOf(Intent.State));
        // Sets the count to 9, so in debug mode a single tap opens the debug screen.
        if (gameServer.DebugMode) versionClicks = ClicksCountToOpenDebug - 1;
        // Lifts a block that LeaveOnce may have left; while it lasts, the controls do nothing.
        ControlsBlock.Unblock(ActionClicked);
        gamePause.SetPause(true, PauseReason);
    }

    /// <summary>
    /// An unlisted state throws, so a new one cannot be logged under a wrong source.
    /// </summary>
    static string SourceOf(SettingsScreenStates state) => state switch
    {
        SettingsScreenStates.Home => "Map",
        SettingsScreenStates.Game => TileGameAnalytics.GameScreenName,
        SettingsScreenStates.DailyChallengeGame => "Daily_Challenge",
        _ => throw new ArgumentOutOfRangeException(nameof(state), state, null),
    };

    /// <summary>
    /// Each button follows its own placement, so one may carry the mark while the other does not.
    /// </summary>
    void UpdateButtonAdVisuals(IFlowAdPlacements placements)
    {
        mapButtonVisuals.SetState(Look(placements.SettingsToHome));
        replayButtonVisuals.SetState(Look(placements.SettingsToReplay));

        AdVisualsUIStates Look(string placement) => adVisualsHelper.GetIsAdVisuals(placement) ? AdVisualsUIStates.Enabled : AdVisualsUIStates.Disabled;
    }

    /// <param name="nameInAnalytics">Null: the same.</param>
    SceneObject Switch(string name, Sprite glyph, string color, Func<bool> get, Action<bool> set, string? nameInAnalytics = null)
    {
        // Taps go to Change, while the starting value comes later through readings. For vibration
        // the label is settings/vibration, but the event is logged as haptic.
        var toggle = new HalvarkToggle { Changed = Change };
        readings.Add(() => toggle.SetQuietly(get()));
        return SettingsParts.SwitchRow($"settings/{name}", glyph, color, toggle);

        void Change(bool on)
        {
            // While blocked, a change is neither stored nor logged.
            if (ControlsBlock.IsBlocked) return;
            // Has to be read before the setter runs, or the event would give the new value twice.
            var old = get();
            set(on);
            TileGameAnalytics.LogSettingsChangedBool(nameInAnalytics ?? name, on, old);
        }
    }

    void OnClickReplay() => LeaveOnce(() => gameProcess?.ReplayGame("Settings", gameModel.TypeFlowHelper!.AdPlacements.SettingsToReplay));

    void OnClickHomeButton() => LeaveOnce(() => Exit().Forget());

    void OnClickTutorial() => LeaveOnce(() => sagaPlayLevelHandler.ReplayTutorial("Settings"));

    /// <summary>
    /// The advert is awaited before the game is left. Without a game process there is no game to
    /// exit, and the second step is skipped.
    /// </summary>
    async Task Exit()
    {
        await adManager.ShowInterstitialAsync(gameModel.TypeFlowHelper!.AdPlacements.SettingsToHome).OrGoOn();
        if (gameProcess != null) await gameProcess.ExitGame("Settings");
    }

    /// <summary>While the way out is taken, no other control acts.</summary>
    void LeaveOnce(Action leave)
    {
        // A second tap ends here, so a way out cannot be started twice.
        if (ControlsBlock.IsBlocked) return;
        // Comes before leave, because Exit returns at its first unfinished await and the controls
        // must already be blocked by then.
        ControlsBlock.Block(ActionClicked);
        leave();
    }

    void OnClickContactUsButton() => IfFree(() => SupportConfig.Instance.SendEmailToSupport());

    void OnClickHelpCenterButton() => IfFree(() =>
    {
        adManager.HideBanner();
        ZendeskManager.OpenHelpCenter();
    });

    void OnClickTermsButton() => IfFree(SupportConfig.Instance.OpenTermsAndConditionsUrl);

    void OnClickPrivacyButton() => IfFree(SupportConfig.Instance.OpenPrivacyPolicyUrl);

    void OnClickInviteFriends() => IfFree(() => Navigation.Push<InviteFriendsScreen>());

    void OnClickLanguage() => IfFree(() =>
    {
        TileGameAnalytics.LogLanguageButtonPressed();
        Navigation.Push<LanguageScreen>();
    });

    /// <summary>Testers tap the version ten times.</summary>
    void OnClickVersion() => IfFree(() =>
    {
        // Only the tap that brings the count to exactly 10 goes on; earlier and later ones end
        // here.
        if (++versionClicks != ClicksCountToOpenDebug) return;
        Close();
        Navigation.Push<DebugInfoScreen>();
    });

    /// <summary>
    /// Unlike LeaveOnce it only checks the block and sets none, so these controls can be used
    /// repeatedly.
    /// </summary>
    void IfFree(Action act)
    {
        if (!ControlsBlock.IsBlocked) act();
    }
}

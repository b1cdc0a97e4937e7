using Engine;
using Halvark.Logging;

namespace Tiles;

/// <summary>Starts the game: splash screen, first scene, first word with the server.</summary>
public sealed class TileGameApplication : Component
{
    const int FramesPerSecond = 60;

    /// <summary>Whatever the settings say.</summary>
    const int MostSplashSeconds = 30;

    const string EnableLogsPrefsKey = "KVQ_SDK_EnableDebugLogs";

    readonly TaskCompletionSource<bool> appStartedTcs = new();
    [Service] readonly TileGameChapterLevelManagerHelper chapterLevelManagerHelper = null!;
    [Service] readonly TileGameFrontNavigation frontNavigation = null!;
    [Service] readonly AppEvents appEvents = null!;
    [Service] readonly ISceneLoader sceneLoader = null!;
    [Service] readonly IGameServer gameServer = null!;
    [Service] readonly LanguageSelector languageSelector = null!;
    [Service] readonly LiveOpsManager liveOpsManager = null!;
    [Service] readonly Halvark.AssetBundleManager assetBundleManager = null!;
    [Service] readonly Halvark.PopupManager popupManager = null!;
    [Service] readonly Halvark.Popup[] popups = null!;
    [Service] readonly EditorConfig editorConfig = null!;
    SplashScreen? splashScreen;

    /// <summary>Raised once, right after <see cref="AppStartedTask"/> has completed.</summary>
    public event Action? ApplicationStarted;

    public Task AppStartedTask => appStartedTcs.Task;

    /// <summary>How many steps have finished: 1 the first answer of the server, 2 the download of levels.</summary>
    public int StartupSequenceState { get; private set; }

    /// <summary>For testers; on by itself when the program talks to the staging servers.</summary>
    public static bool EnableDebugLogs
    {
        get => App.Share<DebugLogs>().Enabled;
        set
        {
            App.Share<DebugLogs>().Enabled.Value = value;
            UpdateDebugLogsSettings();
        }
    }

    public static void UpdateDebugLogsSettings() => LoggerFactory.Default.Settings.LogLevel = EnableDebugLogs ? LogLevel.Info : LogLevel.Error;

    protected override void OnCreated()
    {
        App.Current.TargetFrameRate = FramesPerSecond;
        UpdateDebugLogsSettings();
        liveOpsManager.Init(this);
        ClientExperimentVariantSelector.Instance.InitWithVariant();
    }

    protected override void OnStarted() => StartApplication().Forget();

    async Task StartApplication()
    {
        appEvents.FirstScreenRendered += OnFirstScreenRendered;
        // The game asks for each bundle when it needs it.
        assetBundleManager.AutoDownload = false;
        splashScreen = frontNavigation.Push<SplashScreen>();
        sceneLoader.LoadScene(editorConfig.UISandbox == null ? TileGameScenes.MetaScene : TileGameScenes.UISandboxScene, showTransition: false, new() { TransitionDirection = SceneTransitionDirection.StartupToMeta })
            .Forget();

        var splash = TileGameConfig.SplashScreenConfig;
        await Task.WhenAll(
            Wait.Seconds(Math.Min(splash.DurationMin, MostSplashSeconds)).AsTask(),
            Task.WhenAny(Wait.Seconds(Math.Min(splash.DurationMax, MostSplashSeconds)).AsTask(), StartupSequence().OrGoOn()));
        // Whatever fails here, the splash screen must give way.
        Halvark.Notices.Instance.Init().Forget();
        TryStep(languageSelector.Init);
        TryStep(InitPopups);
        appStartedTcs.SetResult(true);
        TryStep(() => ApplicationStarted?.Invoke());
    }

    static void TryStep(Action step)
    {
        try
        {
            step();
        }
        catch (Exception e)
        {
            Engine.Log.Exception(e);
        }
    }

    void InitPopups()
    {
        foreach (var popup in popups) popupManager.RegisterPopup(popup);
        popupManager.IncrementAppStartCount();
    }

    async Task StartupSequence()
    {
        await gameServer.InitCallTask;
        StartupSequenceState++;
        await chapterLevelManagerHelper.Update();
        StartupSequenceState++;
    }

    void OnFirstScreenRendered()
    {
        appEvents.FirstScreenRendered -= OnFirstScreenRendered;
        splashScreen?.Leave();
        splashScreen = null;
    }

    sealed class DebugLogs
    {
        /// <summary>Its default is fixed at the first question: later the level also depends on the remote settings.</summary>
        public PreferenceValueBool Enabled { get; } =
            new(EnableLogsPrefsKey, LoggerFactory.Default.Settings.LogLevel == LogLevel.Info || GameServerConfigLoadHelper.IsStaging());
    }
}

using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The running program: its services and the frame loop that drives them.</summary>
public sealed class App : IApplication
{
    /// <summary>After half a second without a change it is enough to look for one 20 times a second.</summary>
    const int FramesUntilQuiet = 30;
    const double ShortestRest = 1 / 60.0;
    const double LongestRest = 0.05;

    /// <summary>Its window is closed, and it still saves.</summary>
    static readonly TimeSpan PatienceWithLastRun = TimeSpan.FromSeconds(5);

    static readonly string[] LinkSchemes = ["http", "https", "mailto", "sms", "whatsapp"];

    readonly AppOptions options;
    readonly Devices devices;

    /// <summary>Held until the process ends: the next run then finds its ports free, too.</summary>
    readonly IDisposable? dataLock;

    readonly Dictionary<Type, object> services = [];
    readonly MainThread mainThread = new();
    readonly FrameClock clock;
    readonly Waits waits;
    readonly Tweens tweens = new();
    readonly Animators animators = new();
    readonly Layouts layouts;
    readonly Renderer renderer;
    readonly Action[] steps;
    IWindow window = null!;
    bool isQuitting;

    /// <summary>Nothing of the window can be seen.</summary>
    bool isCovered;

    /// <summary>For so many frames the picture has not changed, nor has the player done anything.</summary>
    int stillFrames;

    /// <summary>Throws <see cref="StartFailure"/> when the program is running already or its progress cannot be read.</summary>
    public App(AppOptions options) : this(options, RealDevices.Create(), DataLock.Take(FolderOf(options), PatienceWithLastRun)) { }

    internal App(AppOptions options, Devices devices, IDisposable? dataLock = null)
    {
        this.options = options;
        this.devices = devices;
        this.dataLock = dataLock;
        Enter();
        clock = new(devices.TimeZone);
        clock.Skip(0, devices.UtcNow());

        var folder = FolderOf(options);
        waits = new(clock);
        Files = new(Path.Combine(folder, "files"), Path.Combine(folder, "cache"), devices.Jobs);
        Preferences = new(Path.Combine(folder, "preferences.json"), Files);
        Background = new(devices.Jobs);
        Content = new(Path.Combine(AppContext.BaseDirectory, "content"));
        Screen = new(options.ViewRatio);
        layouts = new(Screen);
        Scenes = new(clock, layouts);
        Input = new(Screen, new(Scenes, Screen));
        renderer = new(Scenes, Screen, Content, devices.Jobs, clock);
        Language = new(Content, Preferences, Typefaces.CanDraw);
        Assets = new(renderer);
        Web = devices.OpenWeb(devices.Jobs, mainThread);
        DataTypes = new();
        Bundles = new(Files, Web, devices.Jobs, DataTypes);
        Audio = new(devices.OpenSound(), clock, devices.Jobs);

        foreach (var service in (object[])[this, clock, waits, tweens, animators, layouts, renderer, devices.Jobs, mainThread, Files,
            Preferences, Content, Screen, Input, Scenes, Language, Assets, DataTypes, Bundles, Audio, new GlyphPictures(Screen)])
            services[service.GetType()] = service;
        services[typeof(Clock)] = clock;
        services[typeof(IWeb)] = Web;
        services[typeof(Random)] = devices.Random;

        steps =
        [
            HandleWindow,
            () => { clock.FireTimers(); waits.Step(); },
            Scenes.Frames.StepStarted,
            () => { Scenes.Tick(); Scenes.Frames.StepFrame(clock.Delta); },
            () => tweens.Step(clock.Delta),
            () => animators.Step(clock.Delta),
            () => { tweens.StepLate(clock.Delta); Scenes.Frames.StepLateFrame(); },
            () => renderer.Step(clock.Delta),
            // What came during this frame has started before it is seen. What such a late start adds has not: its turn is in the next frame.
            Scenes.Frames.StepStarted,
            layouts.Step,
            () => { Audio.Step(); Draw(); },
            () => { waits.StepEndOfFrame(); Preferences.EndFrame(); Scenes.ServeLoads(); },
        ];
    }

    public static App Current => Ambient.Get<App>();

    /// <summary>Frames a second; -1: not set, 60.</summary>
    public int TargetFrameRate { get; set; } = -1;

    public Clock Clock => clock;

    public Random Random => devices.Random;

    public Preferences Preferences { get; }

    public Files Files { get; }

    /// <summary>For what stands alone or can be had again. Files that the player would miss go through <see cref="Files.InTurn"/>.</summary>
    public Turns Background { get; }

    public Content Content { get; }

    public IWeb Web { get; }

    public Scenes Scenes { get; }

    public Audio Audio { get; }

    public Screen Screen { get; }

    public Input Input { get; }

    public Language Language { get; }

    public Assets Assets { get; }

    public Battery Battery => devices.Battery();

    /// <summary>What downloaded bundles may be made of.</summary>
    public DataTypes DataTypes { get; }

    public BundleCache Bundles { get; }

    public string Clipboard
    {
        get => window.Clipboard;
        set => window.Clipboard = value;
    }

    /// <summary>The player looks at this window, as far as can be known.</summary>
    public bool HasFocus { get; private set; } = true;

    public event Action<bool>? FocusChanged;

    public event Action<bool>? PauseChanged;

    public event Action? Quitting;

    /// <summary>Raised on the thread that has written the line.</summary>
    public event Action<LogLine>? Logged;

    /// <summary>Nothing moved before this frame, so that it was not due at the usual rate: its length tells nothing of the game's speed.</summary>
    public bool HasRested { get; private set; }

    internal bool IsPaused { get; private set; }

    /// <summary>While nothing moves: when the next frame begins, unless something happens before. Null: at the usual rate.</summary>
    internal double? RestsUntil => NeedsFrames
        ? null
        : Math.Clamp(Math.Min(clock.NextTimer, Math.Min(waits.NextEnd, Audio.NextEnd)), clock.Time + ShortestRest, clock.Time + LongestRest);

    internal bool IsOver { get; private set; }

    /// <summary>Nobody waits longer for a disk that does not answer.</summary>
    internal TimeSpan LongestEnd { get; set; } = TimeSpan.FromSeconds(20);

    bool NeedsFrames => stillFrames <= FramesUntilQuiet || tweens.AreRunning || waits.NeedFrames || Scenes.Frames.AreStarting;

    /// <summary>The one T of this application: static facades keep their state in it.</summary>
    public static T Share<T>() where T : class, new()
    {
        var app = Current;
        if (app.Find<T>() is { } shared) return shared;
        var made = new T();
        app.services[typeof(T)] = made;
        return made;
    }

    /// <summary>Runs the program until its window is closed. Throws <see cref="StartFailure"/> when it cannot start.</summary>
    public void Run(SceneRecipe project)
    {
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitOn);
        using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitOn);
        using var hangUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, QuitOn);
        TaskScheduler.UnobservedTaskException += (_, e) => Post(() => Log.Exception(e.Exception.GetBaseException()));
        var pace = new FramePace();
        Task[] preparations = [devices.Jobs.Run(Typefaces.Load), devices.Jobs.Run(Pictures.WarmUp)];
        foreach (var preparation in preparations) preparation.Forget();
        clock.Skip(pace.Now, devices.UtcNow());
        try
        {
            Begin(project);
        }
        catch (StartFailure)
        {
            // A process that ends while native code runs in it may crash.
            Task.WaitAll(preparations);
            throw;
        }

        Frame(pace.Now);
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"First frame after {pace.Now:0.00} s"));
        if (options.Icon != null) ShowIcon(options.Icon).Forget();
        while (!IsOver)
        {
            if (IsPaused)
            {
                window.WaitForEvent(0.1);
                RunWhilePaused(pace.Now);
                continue;
            }

            Frame(pace.Now);
            if (RestsUntil is { } due)
            {
                mainThread.Rest(() => window.WaitForEvent(due - pace.Now), window.Wake);
                pace.Restart();
            }
            else
            {
                pace.Rest(TargetFrameRate > 0 ? TargetFrameRate : 60, Screen.RefreshRate, isStill: stillFrames > 0);
            }
        }

        void QuitOn(PosixSignalContext signal)
        {
            // The runtime would otherwise end the process at once, without saving.
            signal.Cancel = true;
            Post(Quit);
        }
    }

    /// <summary>Ends the program after this frame.</summary>
    public void Quit() => isQuitting = true;

    /// <summary>Runs something on the main thread; may be called from any thread.</summary>
    public void Post(Action act) => mainThread.Post(static act => ((Action)act!)(), act);

    /// <summary>Opens web, mail and message addresses with the system's programs, and nothing else.</summary>
    public bool OpenLink(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && LinkSchemes.Contains(address.Scheme)) return window.OpenLink(address.AbsoluteUri);
        Log.Warning($"Not a link that can be opened: {url}");
        return false;
    }

    /// <summary>Makes this the application of the code that runs now.</summary>
    internal void Enter()
    {
        Ambient.Current = this;
        SynchronizationContext.SetSynchronizationContext(mainThread);
    }

    internal void Begin(SceneRecipe project)
    {
        Enter();
        window = devices.OpenWindow(options);
        FitScreen();
        if (window.Graphics is { } graphics) renderer.Open(graphics);
        Scenes.StartLasting(project, Bind);
        mainThread.RunReady();
    }

    /// <summary>Everyone can ask for the application's services.</summary>
    internal void Bind(Container container)
    {
        foreach (var (type, service) in services)
        {
            if (type.IsPublic) container.Instance(type, service);
        }
    }

    internal void Frame(double time)
    {
        HasRested = !NeedsFrames;
        clock.Begin(time, devices.UtcNow());
        foreach (var step in steps)
        {
            Handlers.Guard(step);
            mainThread.RunReady();
        }

        if (isQuitting) End();
    }

    /// <summary>No frames, but the window and other threads are heard.</summary>
    internal void RunWhilePaused(double time)
    {
        clock.Skip(time, devices.UtcNow());
        Handlers.Guard(HandleWindow);
        mainThread.RunReady();
        Preferences.EndFrame();
        if (isQuitting) End();
    }

    /// <summary>Whoever saves when the focus is lost or the game pauses can save, then all is torn down.</summary>
    internal void End()
    {
        if (IsOver) return;
        IsOver = true;
        window.Hide();
        SetFocus(false);
        SetPause(true);
        Quitting.Raise();
        mainThread.RunReady();
        Scenes.End();
        SaveAll();
        Audio.End();
        window.Dispose();
    }

    /// <summary>Until nothing waits: whoever hears that something is saved may save more.</summary>
    void SaveAll()
    {
        var start = Stopwatch.GetTimestamp();
        Preferences.Flush();
        do
        {
            mainThread.RunReady();
            if (Preferences.AreChanged) Preferences.Flush();
            var left = LongestEnd - Stopwatch.GetElapsedTime(start);
            if (left > TimeSpan.Zero && Task.WhenAll(Files.InTurn(() => { }), Background.Do(() => { })).Wait(left)) continue;
            Log.Error("The last changes are lost: the disk does not answer.");
            return;
        }
        while (mainThread.HasReady || Preferences.AreChanged);
    }

    static string FolderOf(AppOptions options) => options.DataPath ?? Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), options.Folder);

    async Task ShowIcon(Sprite icon)
    {
        using var pixels = await devices.Jobs.Run(renderer.Pictures.Of(icon).TakePixels);
        if (!IsOver) window.SetIcon(pixels);
    }

    void IApplication.Write(LogLine line)
    {
        devices.Log(line);
        Logged?.Invoke(line);
    }

    T? IApplication.Find<T>() where T : class => Find<T>();

    T? Find<T>() where T : class => services.TryGetValue(typeof(T), out var service) ? (T)service : null;

    void HandleWindow()
    {
        Input.BeginFrame();
        var size = Screen.WindowSize;
        while (window.Poll(out var e))
        {
            stillFrames = 0;
            switch (e.Kind)
            {
                case WindowEventKind.FocusGained or WindowEventKind.Restored:
                    isCovered = false;
                    SetPause(false);
                    SetFocus(true);
                    break;
                case WindowEventKind.FocusLost:
                    SetFocus(false);
                    break;
                case WindowEventKind.Minimised:
                    SetFocus(false);
                    SetPause(true);
                    break;
                case WindowEventKind.Resized:
                    FitScreen();
                    break;
                case WindowEventKind.Covered:
                    isCovered = true;
                    break;
                case WindowEventKind.Exposed:
                    isCovered = false;
                    renderer.IsExposed = true;
                    break;
                case WindowEventKind.Close:
                    Quit();
                    break;
                default:
                    Input.Handle(e);
                    break;
            }
        }

        if (Screen.WindowSize != size && renderer.StretchLast()) window.Present();
    }

    void Draw()
    {
        stillFrames++;
        if (isCovered || window.Graphics == null || !renderer.Draw()) return;
        window.Present();
        stillFrames = 0;
    }

    void FitScreen()
    {
        Screen.Fit(window.PixelSize, window.Dpi, window.RefreshRate);
        renderer.IsExposed = true;
    }

    void SetFocus(bool on)
    {
        if (HasFocus == on) return;
        HasFocus = on;
        if (!on) Input.ReleaseAll();
        FocusChanged.Raise(on);
    }

    void SetPause(bool on)
    {
        if (IsPaused == on) return;
        IsPaused = on;
        Audio.Pause(on);
        PauseChanged.Raise(on);
    }
}

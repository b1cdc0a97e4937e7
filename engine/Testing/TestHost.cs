using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>
/// Runs the real frame loop without window, sound and real time. Create it inside a plain test method:
/// from then on the code of the test belongs to its application.
/// </summary>
public sealed class TestHost : IDisposable
{
    const double FrameLength = 1 / 60.0;
    const double Tolerance = 1e-9;

    readonly TestOptions options;
    readonly string folder;
    readonly bool ownsFolder;
    readonly List<LogLine> log = [];
    readonly HeadlessWindow window;
    readonly Dictionary<int, Vector2> position = [];
    readonly SynchronizationContext? contextBefore = SynchronizationContext.Current;
    readonly IApplication? applicationBefore = Ambient.Current;
    readonly (CultureInfo Formats, CultureInfo Language) cultureBefore = (CultureInfo.CurrentCulture, CultureInfo.CurrentUICulture);
    Web? realWeb;
    double time;
    int checkedLines;
    bool isStarted;
    Canvas? canvas;

    public TestHost(TestOptions? options = null)
    {
        this.options = options ??= new();
        folder = options.DataFolder ?? Directory.CreateTempSubdirectory("tiles-").FullName;
        ownsFolder = options.DataFolder == null;
        window = new(options.View);
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = options.Culture;
        App = new(new() { DataPath = folder, WindowSize = options.View }, new()
        {
            OpenWindow = _ => window,
            OpenSound = () => options.SoundDevice,
            OpenWeb = (_, mainThread) => options.RealWeb ? realWeb = new Web(mainThread) : Web,
            Jobs = new(atOnce: !options.WorksBesideFrames),
            UtcNow = () => Now,
            TimeZone = options.TimeZone,
            Battery = () => Battery,
            Random = new(options.Seed),
            Log = log.Add,
        });
    }

    public App App { get; }

    public IReadOnlyList<LogLine> Log => log;

    public IReadOnlyList<string> OpenedLinks => window.OpenedLinks;

    /// <summary>Whether the system has programs that open links.</summary>
    public bool TakesLinks { set => window.TakesLinks = value; }

    public FakeWeb Web { get; } = new();

    public Battery Battery { get; set; } = Battery.None;

    /// <summary>For a new application that goes on where this one is, on the same data.</summary>
    public TestOptions Options => options with { DataFolder = folder, Start = Now };

    DateTimeOffset Now => options.Start.ToUniversalTime().AddSeconds(time);

    /// <summary>Starts the application with its lasting scene.</summary>
    public Scene Start(SceneRecipe project)
    {
        App.Enter();
        isStarted = true;
        App.Begin(project);
        Check();
        return App.Scenes.Lasting;
    }

    /// <summary>What is asked for in these scenes and bound nowhere. Nothing is made or started.</summary>
    public IReadOnlyList<string> FindMissing(SceneRecipe project, params SceneRecipe[] scenes)
    {
        StartEmpty();
        var (outer, missing) = Compose(project, null);
        return [.. missing, .. scenes.SelectMany(recipe => Compose(recipe, outer).Missing)];

        (Container Container, IReadOnlyList<string> Missing) Compose(SceneRecipe recipe, Container? parent)
        {
            var scene = new Scene(recipe.Name, null, null, new(), 0);
            var container = new Container(recipe.Name, parent, validating: true);
            if (parent == null) App.Bind(container);
            container.Install(recipe.Build(scene));
            foreach (var component in scene.Root.Below<Component>(inactive: true)) container.QueueForInjection(component);
            return (container, container.Validate());
        }
    }

    /// <summary>Puts a template on a canvas.</summary>
    public T Show<T>(ITemplate<T> template) where T : Component
    {
        StartEmpty();
        if (canvas == null)
        {
            canvas = new();
            App.Scenes.Lasting.Root.Add(new SceneObject("Canvas") { Box = { Anchors = Anchors.Fill }, Components = [canvas] });
        }

        var shown = App.Scenes.Lasting.Container.Instantiate(template, canvas.Object);
        Check();
        return shown;
    }

    /// <summary>Plays frames until exactly this much time has passed; the last one may be shorter.</summary>
    public void Advance(double seconds)
    {
        var end = time + seconds;
        while (end - time > Tolerance) Frame(Math.Min(FrameLength, end - time));
    }

    /// <summary>One frame of any length.</summary>
    public void Frame(double seconds)
    {
        StartEmpty();
        time += seconds;
        realWeb?.WaitForAnswer(TimeSpan.FromSeconds(1));
        using (Offscreen.TurnOf(Ambient.Get<Renderer>()))
        {
            if (App.IsPaused) App.RunWhilePaused(time);
            else App.Frame(time);
        }

        Check();
    }

    /// <summary>Plays frames until the task has ended, and rethrows its fault.</summary>
    public T Complete<T>(Task<T> task, double within = 10)
    {
        Complete((Task)task, within);
        return task.Result;
    }

    public void Complete(Task task, double within = 10)
    {
        for (var end = time + within; !task.IsCompleted; Frame(FrameLength))
        {
            if (time >= end) throw new TestFailure($"The task did not end within {within} seconds.");
            // Work beside the frames has the time that a player's machine gives it.
            if (options.WorksBesideFrames) Task.WhenAny(task).Wait(TimeSpan.FromSeconds(FrameLength));
        }

        task.GetAwaiter().GetResult();
    }

    /// <summary>Presses and releases the middle of an object, and fails when something covers it.</summary>
    public void Click(SceneObject target)
    {
        var at = App.Input.MiddleOf(target);
        var hit = App.Input.HitsAt(at) is [var front, ..] ? front : null;
        if (hit == null) throw new TestFailure($"Nothing can be pressed at '{target.Name}'.");
        for (var o = hit; o != target; o = o.Parent)
        {
            if (o == null) throw new TestFailure($"'{target.Name}' is covered by '{hit.Name}'.");
        }

        Press(at);
        Release();
        Frame(FrameLength);
    }

    /// <summary>Where a player would press it, in pixels of the view.</summary>
    public Vector2 MiddleOf(SceneObject target) => App.Input.MiddleOf(target);

    public void Press(Vector2 at, int pointer = 0) => Send(new(WindowEventKind.PointerDown) { Pointer = pointer, Position = position[pointer] = at });

    public void Move(Vector2 to, int pointer = 0) => Send(new(WindowEventKind.PointerMove) { Pointer = pointer, Position = position[pointer] = to });

    public void Release(int pointer = 0) => Send(new(WindowEventKind.PointerUp) { Pointer = pointer, Position = position.GetValueOrDefault(pointer) });

    /// <summary>Turns the wheel; away from the player is positive.</summary>
    public void Scroll(Vector2 at, float wheel) => Send(new(WindowEventKind.Wheel) { Position = at, Wheel = wheel });

    public void Press(Key key)
    {
        Send(new(WindowEventKind.KeyDown) { Key = key });
        Send(new(WindowEventKind.KeyUp) { Key = key });
    }

    /// <summary>Types into the text field that has the keyboard.</summary>
    public void Type(string text) => Send(new(WindowEventKind.Text) { Text = text });

    public void Focus(bool on) => Send(new(on ? WindowEventKind.FocusGained : WindowEventKind.FocusLost));

    /// <summary>Minimises or restores the window.</summary>
    public void Pause(bool on) => Send(new(on ? WindowEventKind.Minimised : WindowEventKind.Restored));

    public void Resize(int width, int height) => window.Resize(new(width, height));

    /// <summary>Draws the current frame offscreen.</summary>
    public Picture Draw()
    {
        StartEmpty();
        var picture = Offscreen.Draw(Ambient.Get<Renderer>(), App.Screen.Size);
        Check();
        return picture;
    }

    /// <summary>A new application on the same data. A killed one ends and saves nothing.</summary>
    public TestHost Restart(bool killed = false, TimeSpan later = default)
    {
        if (!killed) App.End();
        return new(Options with { Start = Now + later });
    }

    public void Dispose()
    {
        App.Enter();
        if (isStarted) App.End();
        Offscreen.Close(Ambient.Get<Renderer>());
        Ambient.Current = applicationBefore;
        (CultureInfo.CurrentCulture, CultureInfo.CurrentUICulture) = cultureBefore;
        SynchronizationContext.SetSynchronizationContext(contextBefore);
        if (ownsFolder && Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    void Send(WindowEvent e) => window.Send(e with { Position = App.Screen.ToWindow(e.Position) });

    void StartEmpty()
    {
        App.Enter();
        if (!isStarted) Start(new("Test", _ => new NoBindings()));
    }

    void Check()
    {
        for (; checkedLines < log.Count; checkedLines++)
        {
            if (log[checkedLines] is { Kind: LogKind.Exception } line && !options.ExpectsExceptions)
            {
                checkedLines++;
                throw new TestFailure($"An exception was logged: {line.Text}", line.Exception);
            }
        }
    }
}

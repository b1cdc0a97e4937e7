using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws the scenes, and steps what moves by itself.</summary>
sealed class Renderer
{
    readonly Screen screen;
    readonly Jobs jobs;
    readonly DrawOrder order;
    readonly DrawList list;
    GraphicsDevice? device;
    Surroundings? surroundings;

    public Renderer(Scenes scenes, Screen screen, Content content, Jobs jobs)
    {
        (this.screen, this.jobs) = (screen, jobs);
        order = new(scenes);
        Pictures = new(content);
        screen.Changed += () => Pictures.Fit(screen.Size.Y);
        list = new(Global, Pictures);
    }

    public ShaderValues Global { get; } = new();

    public Pictures Pictures { get; }

    /// <summary>For what is only seen, so that it changes no chance of the game.</summary>
    public Random Random { get; } = new(1);

    public LiveList<Particles> Particles { get; } = new();

    public LiveList<VisibilityTracker> Trackers { get; } = new();

    /// <summary>How many calls the last picture took.</summary>
    public int DrawCalls => list.Calls.Count;

    public bool IsOpen => device != null;

    public void Open(GL gl) => device = new(gl);

    public void Close()
    {
        surroundings?.Dispose();
        device?.Dispose();
        (surroundings, device) = (null, null);
    }

    /// <summary>Begins to paint a picture that will soon be drawn.</summary>
    public Task Prepare(Sprite sprite) => device == null ? Task.CompletedTask : Pictures.Of(sprite).PaintAhead(jobs);

    /// <summary>Particles and visibility trackers.</summary>
    public void Step(float delta)
    {
        for (var i = 0; i < Particles.Count; i++) Particles[i]?.Step(delta);
        for (var i = 0; i < Trackers.Count; i++) Trackers[i]?.Step();
        Particles.Tidy();
        Trackers.Tidy();
    }

    /// <summary>Fills the window.</summary>
    public void Draw()
    {
        if (device == null) return;
        if (screen.Size == screen.WindowSize)
        {
            DrawView();
            return;
        }

        surroundings ??= new(device.Gl);
        surroundings.Begin(screen.Size);
        DrawView();
        surroundings.End(screen.Corner, screen.WindowSize);
    }

    /// <summary>Draws the view alone, to whatever target is in use.</summary>
    public void DrawView()
    {
        device!.Atlas.BeginFrame();
        list.Begin(device.Atlas, screen.Size);
        var views = order.Find();
        for (var i = 0; i < views.Count; i++) Add(views[i]);
        device.Draw(list, screen.Size);
    }

    void Add(View view)
    {
        list.BeginView(view.Camera?.WorldToView ?? Matrix4x4.CreateOrthographicOffCenter(0, screen.Size.X, 0, screen.Size.Y, -1, 1));
        for (var i = 0; i < view.Items.Count; i++)
        {
            var (component, scope) = view.Items[i];
            if (component is Visual visual && scope.Alpha > 0) list.Add(visual, scope.Alpha, scope.IsMasked ? scope.ClipFor(view.Camera) : null);
        }
    }
}

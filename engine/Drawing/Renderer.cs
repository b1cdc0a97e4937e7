using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws the scenes, and steps what moves by itself.</summary>
sealed class Renderer
{
    readonly Screen screen;
    readonly Jobs jobs;
    readonly Clock clock;
    readonly DrawOrder order;
    GraphicsDevice? device;
    Surroundings? surroundings;
    DrawList list;
    DrawList shown;
    DrawList place;
    DrawList shownPlace;
    int shownVersion;
    IReadOnlyList<View> views = [];

    public Renderer(Scenes scenes, Screen screen, Content content, Jobs jobs, Clock clock)
    {
        (this.screen, this.jobs, this.clock) = (screen, jobs, clock);
        order = new(scenes);
        Pictures = new(content);
        screen.Changed += () => Pictures.Fit(screen.Size.Y);
        (list, shown, place, shownPlace) = (NewList(), NewList(), NewList(), NewList());

        DrawList NewList() => new(Global, Pictures);
    }

    public ShaderValues Global { get; } = new();

    public Pictures Pictures { get; }

    /// <summary>For what is only seen, so that it changes no chance of the game.</summary>
    public Random Random { get; } = new(1);

    public LiveList<Particles> Particles { get; } = new();

    public LiveList<VisibilityTracker> Trackers { get; } = new();

    public bool IsOpen => device != null;

    /// <summary>How many calls the last picture took.</summary>
    public int DrawCalls => shown.Calls.Count;

    /// <summary>The window has lost its picture, or has another shape: it is drawn in any case.</summary>
    public bool IsExposed { get; set; } = true;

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

    /// <summary>Fills the window. False when it already shows the very same picture.</summary>
    public bool Draw()
    {
        if (device == null) return false;
        FillList();
        if (!IsExposed && device.Atlas.Version == shownVersion && list.IsSameAs(shown)) return false;
        IsExposed = false;
        if (screen.Size == screen.WindowSize)
        {
            DrawList();
            return true;
        }

        surroundings ??= new(device.Gl);
        ShowPlace(surroundings);
        surroundings.Begin(screen.Size);
        DrawList();
        surroundings.End(screen.Corner, screen.WindowSize);
        return true;
    }

    /// <summary>Draws the view alone, to whatever target is in use.</summary>
    public void DrawView()
    {
        FillList();
        DrawList();
    }

    void DrawList()
    {
        device!.Draw(list, screen.Size);
        (list, shown, shownVersion) = (shown, list, device.Atlas.Version);
    }

    /// <summary>Without any place, as between two scenes, the last one stays.</summary>
    void ShowPlace(Surroundings surroundings)
    {
        Fill(place, onlyPlace: true);
        if (place.Calls.Count == 0 || place.IsSameAs(shownPlace)) return;
        surroundings.ShowPlace(size => device!.Draw(place, size));
        (place, shownPlace) = (shownPlace, place);
    }

    void FillList()
    {
        device!.Atlas.BeginFrame(clock.Time);
        views = order.Find();
        Fill(list, onlyPlace: false);
    }

    void Fill(DrawList list, bool onlyPlace)
    {
        list.Begin(device!.Atlas, screen.Size);
        for (var i = 0; i < views.Count; i++)
        {
            var (camera, items) = (views[i].Camera, views[i].Items);
            list.BeginView(camera?.WorldToView ?? Matrix4x4.CreateOrthographicOffCenter(0, screen.Size.X, 0, screen.Size.Y, -1, 1));
            for (var j = 0; j < items.Count; j++)
            {
                var (component, scope) = items[j];
                if (component is not Visual visual || scope.Alpha <= 0 || (onlyPlace && !visual.FillsWindow)) continue;
                list.Add(visual, scope.Alpha, scope.IsMasked && !onlyPlace ? scope.ClipFor(camera) : null);
            }
        }
    }
}

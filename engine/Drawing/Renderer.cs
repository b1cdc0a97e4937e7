using System.Numerics;
using Silk.NET.OpenGL;
using SkiaSharp;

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
    int shownPlaceVersion;
    RenderTarget? picture;
    IReadOnlyList<View> views = [];

    public Renderer(Scenes scenes, Screen screen, Content content, Jobs jobs, Clock clock)
    {
        (this.screen, this.jobs, this.clock) = (screen, jobs, clock);
        order = new(scenes);
        Pictures = new(content);
        screen.Changed += () =>
        {
            // Side by side, since the next frame waits for all of them.
            if (Pictures.Fit(screen.Size.Y)) foreach (var image in scenes.All.SelectMany(scene => scene.Root.Below<Image>())) image.PaintAhead();
        };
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

    /// <summary>What the view of the window shows. Only what has changed is drawn anew.</summary>
    public RenderTarget? Shown => picture;

    /// <summary>How many calls the last picture took.</summary>
    public int DrawCalls { get; private set; }

    /// <summary>The window has lost what it showed, or has another shape.</summary>
    public bool IsExposed { get; set; } = true;

    public void Open(GL gl) => device = new(gl);

    public void Close()
    {
        surroundings?.Dispose();
        picture?.Dispose();
        device?.Dispose();
        (surroundings, picture, device) = (null, null, null);
    }

    /// <summary>Begins to paint a picture that will soon be drawn.</summary>
    public Task Prepare(Sprite sprite)
    {
        if (device == null) return Task.CompletedTask;
        var spot = Pictures.Of(sprite);
        device.Atlas.Keep(spot);
        return spot.PaintAhead(jobs);
    }

    /// <summary>Has a picture ready when it is next drawn, however late that is.</summary>
    public void Await(Sprite sprite)
    {
        if (device == null) return;
        Pictures.Awaited[sprite] = device.Atlas.Frame;
        Prepare(sprite);
    }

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
        var changed = DrawChanges(device);
        if (!changed && !IsExposed)
        {
            device.Atlas.GrowAhead();
            return false;
        }

        IsExposed = false;
        if (screen.Size != screen.WindowSize)
        {
            surroundings ??= new(device.Gl);
            ShowPlace(surroundings);
            surroundings.Draw(screen.Size, screen.Corner, screen.WindowSize);
        }

        picture!.CopyTo(screen.Corner, screen.Size);
        return true;
    }

    /// <summary>
    /// Fills a window of another size with the last picture, since the next one may take long: all art is painted anew
    /// for it. False when there is none.
    /// </summary>
    public bool StretchLast()
    {
        if (picture == null) return false;
        if (surroundings == null) picture.CopyTo(default, screen.WindowSize);
        else surroundings.Draw(screen.Size, screen.Corner, screen.WindowSize);
        picture.CopyTo(screen.Corner, screen.Size);
        return true;
    }

    /// <summary>Draws the view alone, to whatever target is in use.</summary>
    public void DrawView()
    {
        FillList();
        device!.Draw(list, screen.Size);
        DrawCalls = list.Calls.Count;
    }

    /// <summary>Draws what lies behind a visual. False without a window.</summary>
    public bool DrawBehind(Visual front, SKBitmap pixels)
    {
        if (device == null) return false;
        var behind = new DrawList(Global, Pictures);
        views = order.Find();
        Fill(behind, onlyPlace: false, front);
        using var target = new RenderTarget(device.Gl, new(pixels.Width, pixels.Height));
        target.Use();
        device.Draw(behind, target.Size);
        target.CopyTo(pixels);
        return true;
    }

    /// <summary>Brings the kept picture of the view up to date. False when it was.</summary>
    bool DrawChanges(GraphicsDevice device)
    {
        Rect? part = null;
        if (picture?.Size != screen.Size)
        {
            picture?.Dispose();
            picture = new(device.Gl, screen.Size);
        }
        else if (device.Atlas.Version == shownVersion)
        {
            var changed = list.ChangeFrom(shown);
            if (changed == default) return false;

            // The edges of pictures are soft.
            part = new(changed.X - 2, changed.Y - 2, changed.Width + 4, changed.Height + 4);
        }

        picture.Use();
        device.Draw(list, screen.Size, part);
        DrawCalls = list.Calls.Count;
        (list, shown, shownVersion) = (shown, list, device.Atlas.Version);
        return true;
    }

    /// <summary>Without any place, as between two scenes, the last one stays. A film changes in the atlas alone.</summary>
    void ShowPlace(Surroundings surroundings)
    {
        Fill(place, onlyPlace: true);
        var version = device!.Atlas.Version;
        if (place.Calls.Count == 0 || (version == shownPlaceVersion && place.ChangeFrom(shownPlace) == default)) return;
        surroundings.ShowPlace(size => device.Draw(place, size));
        (place, shownPlace, shownPlaceVersion) = (shownPlace, place, version);
    }

    void FillList()
    {
        device!.Atlas.BeginFrame(clock.Time);
        KeepAwaited();
        views = order.Find();
        Fill(list, onlyPlace: false);
    }

    /// <summary>They may have had to make room since, or are to be painted for another size.</summary>
    void KeepAwaited()
    {
        foreach (var (sprite, since) in Pictures.Awaited)
        {
            if (Pictures.Of(sprite).LastDrawn > since) Pictures.Awaited.Remove(sprite);
            else Prepare(sprite);
        }
    }

    void Fill(DrawList list, bool onlyPlace, Visual? front = null)
    {
        list.Begin(device!.Atlas, screen.Size);
        var (firstView, firstItem) = FindCurtain(front, onlyPlace);
        for (var i = firstView; i < views.Count; i++)
        {
            var (camera, items) = (views[i].Camera, views[i].Items);
            list.BeginView(camera?.WorldToView ?? Matrix4x4.CreateOrthographicOffCenter(0, screen.Size.X, 0, screen.Size.Y, -1, 1));
            for (var j = i == firstView ? firstItem : 0; j < items.Count; j++)
            {
                var (component, scope) = items[j];
                if (component == front && front != null) return;
                if (component is not Visual visual || scope.Alpha * visual.Color.A <= 0 || (onlyPlace && !visual.FillsWindow)) continue;
                list.Add(visual, scope, scope.IsMasked && !onlyPlace ? scope.ClipFor(camera) : null);
            }
        }
    }

    void KeepBehind(int view, int item)
    {
        for (var i = 0; i <= view; i++)
        {
            var items = views[i].Items;
            for (var j = 0; j < (i == view ? item : items.Count); j++) (items[j].Component as Visual)?.KeepPictures(device!.Atlas);
        }
    }

    /// <summary>The place of the frontmost closed curtain behind a visual and its object, or that of the rearmost item.</summary>
    (int View, int Item) FindCurtain(Visual? front, bool onlyPlace)
    {
        var isBehind = front == null;
        for (var i = views.Count - 1; i >= 0; i--)
        {
            var items = views[i].Items;
            for (var j = items.Count - 1; j >= 0; j--)
            {
                var (component, scope) = items[j];
                if (isBehind && component is Curtain { IsClosed: true } curtain && scope.Alpha >= 1 && curtain.Object != front?.Object && !(onlyPlace && curtain.KeepsPlace))
                {
                    if (curtain.KeepsPlace) KeepBehind(i, j);
                    return (i, j);
                }

                isBehind |= component == front;
            }
        }

        return (0, 0);
    }
}

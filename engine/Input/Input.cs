using System.Numerics;

namespace Engine;

public sealed class Input
{
    readonly Screen screen;
    readonly HitTest hits;
    readonly Presses<Key> keys = new();
    readonly Dictionary<int, Touch> touches = [];
    IKeyboardUser? keyboardUser;

    internal Input(Screen screen, HitTest hits) => (this.screen, this.hits) = (screen, hits);

    /// <summary>Told before the frame, to whoever must take a key before the scenes do. Who came last, and lies on top, hears it first.</summary>
    public event Action<Key>? Pressed;

    public Pointer Pointer { get; } = new();

    /// <summary>Gets what is typed.</summary>
    internal IKeyboardUser? KeyboardUser
    {
        get => keyboardUser;
        set
        {
            if (keyboardUser == value) return;
            var before = keyboardUser;
            keyboardUser = value;
            before?.KeyboardLost();
        }
    }

    /// <summary>What lies under a point, the front one first.</summary>
    public IReadOnlyList<SceneObject> HitsAt(Vector2 point) => [.. hits.All(point).Select(hit => hit.Object)];

    public bool IsDown(Key key) => keys.IsDown(key);

    public bool WentDown(Key key) => keys.WentDown(key);

    /// <summary>True when the key went down and nobody has taken it yet in this frame.</summary>
    public bool Take(Key key) => keys.Take(key);

    public bool WentUp(Key key) => keys.WentUp(key);

    /// <summary>Forgets what went down and up in the last frame.</summary>
    internal void BeginFrame()
    {
        keys.BeginFrame();
        Pointer.Buttons.BeginFrame();
        Pointer.Wheel = 0;
        foreach (var touch in touches.Values) touch.Check();
    }

    internal void Handle(WindowEvent e)
    {
        var at = screen.FromWindow(e.Position);
        switch (e.Kind)
        {
            case WindowEventKind.PointerDown:
                Follow(e.Pointer, at);
                if (e.Pointer == 0) Pointer.Buttons.Press(e.Button);
                if (e.Button == PointerButton.Left) Press(e.Pointer, at);
                break;
            case WindowEventKind.PointerMove:
                Follow(e.Pointer, at);
                if (touches.TryGetValue(e.Pointer, out var moved)) moved.Move(at);
                break;
            case WindowEventKind.PointerUp:
                Follow(e.Pointer, at);
                if (e.Pointer == 0) Pointer.Buttons.Release(e.Button);
                if (e.Button == PointerButton.Left && touches.Remove(e.Pointer, out var ended)) ended.End(at, clicks: true);
                break;
            case WindowEventKind.Wheel:
                Scroll(at, e.Wheel);
                break;
            case WindowEventKind.KeyDown:
                keys.Press(e.Key);
                KeyboardUser?.KeyPressed(e.Key);
                foreach (var listener in (Pressed?.GetInvocationList() ?? []).Reverse()) Handlers.Guard(() => ((Action<Key>)listener)(e.Key));
                break;
            case WindowEventKind.KeyUp:
                keys.Release(e.Key);
                break;
            case WindowEventKind.Text:
                KeyboardUser?.Typed(e.Text ?? "");
                break;
        }
    }

    /// <summary>Losing the window's focus releases all pointers, without a click.</summary>
    internal void ReleaseAll()
    {
        keys.ReleaseAll();
        Pointer.Buttons.ReleaseAll();
        foreach (var pointer in touches.Keys.ToArray())
        {
            if (touches.Remove(pointer, out var touch)) touch.End(touch.Position, clicks: false);
        }
    }

    /// <summary>The middle of an object in pixels of the view.</summary>
    internal Vector2 MiddleOf(SceneObject o) => hits.MiddleOf(o);

    void Follow(int pointer, Vector2 at)
    {
        if (pointer == 0) Pointer.Position = at;
    }

    void Press(int pointer, Vector2 at)
    {
        // A second "down" without an "up" between them: the window lost one.
        if (touches.Remove(pointer, out var lost)) lost.End(at, clicks: false);
        var touch = new Touch(hits, pointer, at);
        touches[pointer] = touch;
        if (touch.Pressed != KeyboardUser?.Object) KeyboardUser = null;
        touch.Begin();
    }

    void Scroll(Vector2 at, float wheel)
    {
        Pointer.Wheel += wheel;
        if (hits.Front(at) is not { } hit) return;
        Receivers.Send<IScrollable>(Receivers.Nearest<IScrollable>(hit.Object), static (receiver, e) => receiver.Scrolled(e),
            new(0, at, default, at, wheel, hit.Camera));
    }
}

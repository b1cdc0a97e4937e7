using System.Numerics;

namespace Engine;

public sealed class Input
{
    readonly Screen screen;

    internal Input(Screen screen) => this.screen = screen;

    public Pointer Pointer { get; } = new();

    /// <summary>What lies under a point, the front one first.</summary>
    public IReadOnlyList<SceneObject> HitsAt(Vector2 point) => throw new NotImplementedException();

    public bool IsDown(Key key) => throw new NotImplementedException();

    public bool WentDown(Key key) => throw new NotImplementedException();

    public bool WentUp(Key key) => throw new NotImplementedException();

    /// <summary>Forgets what went down and up in the last frame.</summary>
    internal void BeginFrame() { }

    internal void Handle(WindowEvent e) { }

    /// <summary>Losing the window's focus releases all pointers, without a click.</summary>
    internal void ReleaseAll() { }

    /// <summary>The middle of an object in pixels of the view.</summary>
    internal Vector2 MiddleOf(SceneObject o) => throw new NotImplementedException($"{o} {screen}");
}

using System.Numerics;

namespace Engine;

public sealed class ScrollArea : Component, IDraggable, IScrollable
{
    public SceneObject Content { get; set; } = null!;

    public bool Vertical { get; set; } = true;

    public bool Horizontal { get; set; }

    public Vector2 Velocity { get; set; }

    /// <summary>The visible part in units of the content.</summary>
    public Rect View => throw new NotImplementedException();

    public void Scrolled(PointerEvent e) => throw new NotImplementedException();
}

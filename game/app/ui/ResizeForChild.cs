using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Tells a layout that its object needs the size of its first child, and some room around it.</summary>
public sealed class ResizeForChild : Component, ILayoutSize
{
    Vector2 reported;

    public Vector2 AddedPadding { get; init; } = new(0, 40);

    public Vector2 Min => Object.Children is [var child, ..] ? AddedPadding + (child.HasBox ? child.Box.Size : Vector2.Zero) : Vector2.Zero;

    public Vector2 Preferred => Vector2.Zero;

    public Vector2 Flexible => Vector2.Zero;

    protected override void OnEnabled() => Resize();

    protected override void OnLateFrame()
    {
        if (Min != reported) Resize();
    }

    void Resize()
    {
        reported = Min;
        if (Object.Children.Count == 0) Object.Box.Size = Vector2.Zero;
        Layout.Mark(Object);
    }
}

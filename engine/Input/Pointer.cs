using System.Numerics;

namespace Engine;

/// <summary>The mouse, or the first finger.</summary>
public sealed class Pointer
{
    public Vector2 Position { get; internal set; }

    public float Wheel { get; internal set; }

    public bool IsHeld(PointerButton button = PointerButton.Left) => throw new NotImplementedException();

    public bool WentDown(PointerButton button = PointerButton.Left) => throw new NotImplementedException();

    public bool WentUp(PointerButton button = PointerButton.Left) => throw new NotImplementedException();
}

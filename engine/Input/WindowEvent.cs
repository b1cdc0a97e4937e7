using System.Numerics;

namespace Engine;

/// <summary>Positions are pixels of the window, y down.</summary>
readonly record struct WindowEvent(WindowEventKind Kind)
{
    /// <summary>0 is the mouse or the first finger.</summary>
    public int Pointer { get; init; }

    public PointerButton Button { get; init; }

    public Vector2 Position { get; init; }

    public float Wheel { get; init; }

    public Key Key { get; init; }

    public string? Text { get; init; }
}

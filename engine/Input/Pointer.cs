/*
 * Holds the pointer state that Input writes from window events and game code reads. Turns of the
 * wheel add up within a frame, until Input.BeginFrame sets the sum back to 0.
 */
using System.Numerics;

namespace Engine;

/// <summary>The mouse, or the first finger.</summary>
public sealed class Pointer
{
    public Vector2 Position { get; internal set; }

    public float Wheel { get; internal set; }

    internal Presses<PointerButton> Buttons { get; } = new();

    public bool IsHeld(PointerButton button = PointerButton.Left) => Buttons.IsDown(button);

    public bool WentDown(PointerButton button = PointerButton.Left) => Buttons.WentDown(button);

    public bool WentUp(PointerButton button = PointerButton.Left) => Buttons.WentUp(button);
}

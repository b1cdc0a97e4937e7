using System.Numerics;

namespace Engine;

/// <summary>The mouse, or the first finger.</summary>
public sealed class Pointer
{
    readonly Presses<PointerButton> buttons = new();

    public Vector2 Position { get; internal set; }

    public float Wheel { get; internal set; }

    internal Presses<PointerButton> Buttons => buttons;

    public bool IsHeld(PointerButton button = PointerButton.Left) => buttons.IsDown(button);

    public bool WentDown(PointerButton button = PointerButton.Left) => buttons.WentDown(button);

    public bool WentUp(PointerButton button = PointerButton.Left) => buttons.WentUp(button);
}

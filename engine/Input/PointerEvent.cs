using System.Numerics;

namespace Engine;

/// <summary>Positions are pixels of the view, y up.</summary>
public sealed record PointerEvent(int Pointer, Vector2 Position, Vector2 Moved, Vector2 Pressed, float Wheel, Camera? Camera);

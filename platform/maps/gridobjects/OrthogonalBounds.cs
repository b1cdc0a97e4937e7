using System.Numerics;

namespace Halvark.Corvel.Parlo.Maps.GridObjects;

/// <summary>A rectangle of the screen, whose corners are (0, 0) and (1, 1).</summary>
public readonly record struct OrthogonalBounds(Vector2 Min, Vector2 Max);

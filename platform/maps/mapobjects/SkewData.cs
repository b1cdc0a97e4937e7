using System.Numerics;

namespace Halvark.Corvel.Parlo.Maps.MapObjects;

/// <summary>How far a sprite leans, horizontally and vertically.</summary>
public readonly record struct SkewData(Vector2 Value, Vector2 Offset);

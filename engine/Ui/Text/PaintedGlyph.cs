namespace Engine;

/// <summary>The picture of a glyph at its place in a label, in pixels.</summary>
readonly record struct PaintedGlyph(Spot Spot, Rect Area, Color Color);

using System.Numerics;

namespace Engine;

/// <summary>A glyph and where it starts on its baseline.</summary>
readonly record struct PlacedGlyph(Glyph Glyph, Vector2 Position);

namespace Engine;

/// <summary>A painted glyph, and the area that it covers around its start on the baseline, in parts of the text's size.</summary>
readonly record struct GlyphPicture(Spot? Spot, Rect Area);

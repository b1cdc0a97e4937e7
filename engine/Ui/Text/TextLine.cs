namespace Engine;

/// <summary>From one glyph up to another, and the width without spaces at the end.</summary>
readonly record struct TextLine(int Start, int End, float Width);

using System.Numerics;

namespace Engine;

/// <summary>One picture of a font within a text. Lengths are parts of the text's size.</summary>
/// <param name="Face">Null for a line break.</param>
/// <param name="Index">The character of the text that it belongs to.</param>
readonly record struct Glyph(Typeface? Face, uint Id, int Index, int Part, float Advance, Vector2 Offset, bool IsSpace, bool CanBreakAfter, bool IsRightToLeft);

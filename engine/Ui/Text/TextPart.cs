namespace Engine;

/// <summary>Characters of a text between two tags.</summary>
readonly record struct TextPart(int Start, int End, TextStyle Style);

/*
 * Holds a colour as four floats, reads it from hexadecimal text, and mixes or tints it. Nothing is
 * clamped, so results may leave the range from 0 to 1.
 */
using System.Globalization;

namespace Engine;

/// <summary>A colour with its alpha not multiplied in.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"'{text}' is not a colour.");

    /// <summary>
    /// When it returns false, the colour is White.
    /// </summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text.Length is not (7 or 9) || text[0] != '#') return false;
        if (!uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits)) return false;
        // Six digits get a full alpha appended, so both forms unpack alike: "#FF8000" becomes
        // FF8000FF.
        if (text.Length == 7) bits = (bits << 8) | 0xFF;
        color = new((bits >> 24) / 255f, ((bits >> 16) & 0xFF) / 255f, ((bits >> 8) & 0xFF) / 255f, (bits & 0xFF) / 255f);
        return true;
    }

    public Color WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>
    /// A part of 0 gives the first colour and 1 the second; beyond that the line goes on.
    /// </summary>
    public static Color Mix(Color from, Color to, float part) =>
        new(from.R + (to.R - from.R) * part, from.G + (to.G - from.G) * part,
            from.B + (to.B - from.B) * part, from.A + (to.A - from.A) * part);

    /// <summary>
    /// Alpha is multiplied too. White changes nothing.
    /// </summary>
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
}

/*
 * Holds the palette as constants that ButtonStyle, Texts and the popups read when they set text
 * colours, outlines and tints.
 */
using Engine;

namespace Tiles;

/// <summary>The colours of texts and of the lines around them.</summary>
static class Inks
{
    public static readonly Color Ink = Color.Parse("#43304F");
    public static readonly Color SecondInk = Color.Parse("#7D6478");
    public static readonly Color Link = Color.Parse("#8A4A2E");
    public static readonly Color Brown = Color.Parse("#8A5A35");
    public static readonly Color Dim = Color.Parse("#2A1838").WithAlpha(0.66f);
    /// <summary>
    /// Outlines both the coral button's text and the popup titles, so a change shows in both.
    /// </summary>
    public static readonly Color Coral = Color.Parse("#6E1A38");
    public static readonly Color Green = Color.Parse("#1F5A2B");
    /// <summary>
    /// PopupSheet outlines ribbon labels with it in Match4 levels.
    /// </summary>
    public static readonly Color Blue = Color.Parse("#16275C");
    public static readonly Color Violet = Color.Parse("#351A62");
    public static readonly Color Sea = Color.Parse("#0B434E");
    public static readonly Color Leather = Color.Parse("#42202A");
    /// <summary>
    /// ButtonLook also derives the tint of disabled glyphs from it, with alpha 0.45.
    /// </summary>
    public static readonly Color Off = Color.Parse("#5E5B80");

    /// <summary>Crosses out what no longer counts.</summary>
    public static readonly Color Strike = Color.Parse("#E4574F");

    /// <summary>Light that points something out.</summary>
    public static readonly Color Sun = Color.Parse("#FFE680");
}

/*
 * Splits a text into parts of one style each, given as ranges of the text so that no characters
 * are copied. Read walks from one '<' to the next and lets Apply decide whether a known tag stands
 * there. Apply changes the running style, and Read closes the part before the tag with the style
 * from before that change.
 */
using System.Globalization;

namespace Engine;

/// <summary>Reads the tags of a text. What is not a known tag is text.</summary>
static class Markup
{
    public static void Read(string text, List<TextPart> parts)
    {
        var style = default(TextStyle);
        var start = 0;
        for (var i = 0; i < text.Length; i++)
        {
            // An unknown tag skips just its '<', so a tag may begin inside it: "a<<b>c" gives "a<"
            // and a bold "c".
            if (text[i] != '<') continue;
            var length = text.AsSpan(i).IndexOf('>');
            // Without a '>' in the rest no further tag can be complete; the rest becomes the last
            // part.
            if (length < 0) break;
            if (!Apply(text.AsSpan(i + 1, length - 1), ref style, out var before)) continue;
            if (i > start) parts.Add(new(start, i, before));
            i += length;
            start = i + 1;
        }

        if (start < text.Length) parts.Add(new(start, text.Length, style));
    }

    /// <summary>
    /// Styles are not stacked: a closing tag resets its property to the default, even within two
    /// nested tags of the same kind.
    /// </summary>
    static bool Apply(ReadOnlySpan<char> tag, ref TextStyle style, out TextStyle before)
    {
        before = style;
        var equals = tag.IndexOf('=');
        var value = equals < 0 ? default : tag[(equals + 1)..].Trim('"');
        switch (equals < 0 ? tag : tag[..equals])
        {
            case "b":
                style = style with { IsBold = true };
                return true;
            case "/b":
                style = style with { IsBold = false };
                return true;
            case "color" when Color.TryParse(value, out var color):
                style = style with { Color = color };
                return true;
            case "/color":
                style = style with { Color = null };
                return true;
            case "link" when value.Length > 0:
                style = style with { Link = value.ToString() };
                return true;
            case "/link":
                style = style with { Link = null };
                return true;
            // Takes a number followed by "em", so "0.6em" gives 0.6; the invariant culture keeps
            // the point a decimal point everywhere.
            case "mspace" when value.EndsWith("em") && float.TryParse(value[..^2], CultureInfo.InvariantCulture, out var width):
                style = style with { FixedWidth = width };
                return true;
            case "/mspace":
                style = style with { FixedWidth = null };
                return true;
            default:
                return false;
        }
    }
}

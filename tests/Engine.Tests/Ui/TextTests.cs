/*
 * Checks how text is broken into lines, ordered, shrunk and spaced, without a host or a label.
 * Shape turns a string into glyphs and wraps them in TextLines; Fit then chooses size and breaks
 * for a room, and Place has to follow before Placed is read. At size 1, widths count in multiples
 * of the font size.
 */
using System.Numerics;

namespace Engine.Tests;

public class TextTests
{
    static readonly Typeface Face = Typefaces.Of(Font.ExtraBold);

    [Theory]
    [InlineData("one two three", 6, "one two |three")]
    [InlineData("one two\r\nthree", 100, "one two|three")]
    [InlineData("one  two", 1.9f, "one  |two")] // spaces at the end need no room
    [InlineData("well-known", 4, "well-|known")]
    [InlineData("unbreakable", 3, "unbre|akabl|e")]
    [InlineData("日本語の文", 2.1f, "日本|語の|文")]
    [InlineData("<b>one</b> <color=#FF0000>two</color>", 2.3f, "one |two")]
    [InlineData("1 < 2 <c> 3", 100, "1 < 2 <c> 3")]
    [InlineData("", 3, "")]
    public void Lines_break_between_words(string text, float width, string lines)
    {
        var (shape, broken) = Shape(text);
        broken.Fit(1, 1, new(width, 100), wraps: true, Face.LineHeight);
        broken.Place(new(0, 0, width, 100), Vector2.Zero, Face);

        var result = "";
        var line = float.MaxValue;
        foreach (var (glyph, place) in broken.Placed)
        {
            // A glyph lower than the one before begins a new line; MaxValue marks that there was
            // none before.
            if (place.Y < line && line != float.MaxValue) result += "|";
            line = place.Y;
            result += text[glyph.Index];
        }

        Assert.Equal(lines, result);
        // Glyphs without a face, such as line breaks, are not placed; each of the others must
        // appear once.
        Assert.Equal(result.Replace("|", "").Length, shape.Glyphs.Count(glyph => glyph.Face != null));
    }

    [Theory]
    [InlineData("abc אבג def", "abc גבא def")]
    [InlineData("אבג 123 דהו", "והד 123 גבא")]
    [InlineData("אבג abc דהו", "והד abc גבא")]
    [InlineData("אבג!", "!גבא")]
    public void Runs_from_right_to_left_are_placed_as_they_are_read(string text, string seen)
    {
        var (_, lines) = Shape(text);
        lines.Fit(1, 1, new(100), wraps: false, Face.LineHeight);
        lines.Place(default, Vector2.Zero, Face);
        // Sorting by x gives the order seen on the screen. Text that begins in Hebrew runs from
        // the right, so its last word comes first here, while 123 and abc keep their own order.
        Assert.Equal(seen, string.Concat(lines.Placed.OrderBy(placed => placed.Position.X).Select(placed => text[placed.Glyph.Index])));
    }

    [Fact]
    public void Text_shrinks_until_no_word_is_cut_but_not_below_its_smallest_size()
    {
        var (_, lines) = Shape("Congratulations everyone");
        lines.Fit(40, 10, new(200, 100), wraps: true, Face.LineHeight);
        Assert.InRange(lines.Size, 22, 28);

        // The longer word would need less than 35 to fit into 200, so the lower limit decides.
        lines.Fit(40, 35, new(200, 100), wraps: true, Face.LineHeight);
        Assert.Equal(35, lines.Size, 0);
    }

    [Fact]
    public void Fixed_widths_hold_until_they_change()
    {
        var (shape, _) = Shape("<mspace=0.6em>1<mspace=0.3em>,<mspace=0.6em>234");
        // The tags give no glyphs of their own: five remain, and only the comma has the narrower
        // width.
        Assert.Equal([0.6f, 0.3f, 0.6f, 0.6f, 0.6f], shape.Glyphs.Select(glyph => glyph.Advance));
    }

    static (TextShape Shape, TextLines Lines) Shape(string text)
    {
        var shape = new TextShape();
        shape.Set(text, Font.ExtraBold);
        return (shape, new(shape));
    }
}

using System.Numerics;

namespace Engine.Tests;

public class TextTests
{
    static readonly Typeface Face = Typefaces.Of(Font.ExtraBold);

    [Theory]
    [InlineData("one two three", 6, "one two |three")]
    [InlineData("one two\nthree", 100, "one two|three")]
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
            if (place.Y < line && line != float.MaxValue) result += "|";
            line = place.Y;
            result += text[glyph.Index];
        }

        Assert.Equal(lines, result);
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
        Assert.Equal(seen, string.Concat(lines.Placed.OrderBy(placed => placed.Position.X).Select(placed => text[placed.Glyph.Index])));
    }

    [Fact]
    public void Text_shrinks_until_no_word_is_cut_but_not_below_its_smallest_size()
    {
        var (_, lines) = Shape("Congratulations everyone");
        lines.Fit(40, 10, new(200, 100), wraps: true, Face.LineHeight);
        Assert.InRange(lines.Size, 22, 28);

        lines.Fit(40, 35, new(200, 100), wraps: true, Face.LineHeight);
        Assert.Equal(35, lines.Size, 0);
    }

    [Fact]
    public void Fixed_widths_hold_until_they_change()
    {
        var (shape, _) = Shape("<mspace=0.6em>1<mspace=0.3em>,<mspace=0.6em>234");
        Assert.Equal([0.6f, 0.3f, 0.6f, 0.6f, 0.6f], shape.Glyphs.Select(glyph => glyph.Advance));
    }

    [Fact]
    public void A_label_finds_its_links_and_missing_characters()
    {
        using var host = new TestHost();
        host.Frame(0.1);
        var label = new Label { Text = "Read <link=\"terms\">our terms</link> first.", Size = 50 };
        host.App.Scenes.Lasting.Root.Add(new SceneObject
        {
            Components = [new Canvas()],
            Children = [new() { Box = { Size = new(600, 100) }, Components = [label] }],
        });
        Assert.Equal([null, "terms", null], new[] { -100f, 0, 100 }.Select(x => label.LinkAt(new(270 + x, 480), null)));
        Assert.Equal("日", label.Missing("Été 日"));
    }

    [Fact]
    public void A_label_gives_its_size_to_the_layout()
    {
        using var host = new TestHost();
        host.Frame(0.1);
        var label = new Label { Text = "Some words that need two lines", Size = 40, Wraps = true };
        var column = new SceneObject
        {
            Box = { Size = new(400, 10) },
            Components = [new Column { SizesChildren = true }, new FitToContent { Height = true }],
            Children = [new() { Box = { Size = new(10) }, Components = [label] }],
        };
        host.App.Scenes.Lasting.Root.Add(new SceneObject { Components = [new Canvas()], Children = [column] });
        var line = 40 * Face.LineHeight;
        Assert.Equal(2 * line, column.Box.Rect.Height, 2);

        label.Text = "One";
        host.Frame(0.1);
        Assert.Equal(line, column.Box.Rect.Height, 2);
    }

    static (TextShape Shape, TextLines Lines) Shape(string text)
    {
        var shape = new TextShape();
        shape.Set(text, Font.ExtraBold);
        return (shape, new(shape));
    }
}

/*
 * Checks what labels draw, where their lines break, which links and missing characters they report
 * and what height they ask of a layout. Show runs a frame and puts the label on a new canvas. The
 * tests then read pixels from host.Draw, line positions from CaretAt and heights from the box of
 * the label's parent.
 */
using System.Numerics;

namespace Engine.Tests;

public class LabelTests
{
    /// <summary>
    /// The labels here name no font, so the heights expected below hold only while this is their
    /// default face.
    /// </summary>
    static readonly Typeface Face = Typefaces.Of(Font.ExtraBold);

    [Fact]
    public void An_outline_surrounds_the_letters_in_its_own_colour()
    {
        using var host = new TestHost();
        var label = Show(host, new Label { Text = "I", Size = 800, Color = new(0, 1, 0), Outline = new(new(1, 0, 0)) }, new(1000));
        Assert.Equal("green red black", Across());

        // The tag's colour wins over Color, which is still green.
        label.Text = "<color=#0000FF>I</color>";
        label.Outline = null;
        Assert.Equal("blue black", Across());

        // From the middle of the letter to the right.
        string Across()
        {
            host.Frame(0.1);
            var picture = host.Draw();
            // Distinct names each colour where it first appears, so letter, outline and background
            // give three words; blended pixels have no name and drop out.
            return string.Join(' ', Enumerable.Range(270, 270).Select(x => NameOf(picture[x, 480])).Where(name => name != null).Distinct());
        }

        static string? NameOf(Color color) => color switch
        {
            ( > 0.9f, < 0.1f, < 0.1f, _) => "red",
            ( < 0.1f, > 0.9f, < 0.1f, _) => "green",
            ( < 0.1f, < 0.1f, > 0.9f, _) => "blue",
            ( < 0.1f, < 0.1f, < 0.1f, _) => "black",
            _ => null, // smooth edges
        };
    }

    [Fact]
    public void A_number_that_changes_each_frame_allocates_nothing()
    {
        using var host = new TestHost();
        var label = Show(host, new Label { MinSize = 10, Outline = new(Color.Black) }, new(200, 50));
        // Made beforehand, as building strings would count as garbage. The numbers run from 0 to
        // 96723, so their length changes as well.
        string[] texts = [.. Enumerable.Range(0, 100).Select(i => $"<color=#FFFFFF>{i * 977}</color>")];
        var pictures = Ambient.Get<Renderer>().Pictures;
        var view = host.App.Screen.Size;
        // This round meets each text once, so that one-time allocations are over before the same
        // texts are measured.
        for (var i = 0; i < 100; i++) Change(i);
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 100; i++) Change(i);
        }));

        void Change(int i)
        {
            label.Text = texts[i];
            label.UpdateMesh(pictures, view);
        }
    }

    [Fact]
    public void A_label_finds_its_links_and_missing_characters()
    {
        using var host = new TestHost();
        var label = Show(host, new Label { Text = "Read <link=\"terms\">our terms</link> first.", Size = 50 }, new(600, 100));
        // The three points lie 200 units apart: before, on and after the link.
        Assert.Equal([null, "terms", null], new[] { -100f, 0, 100 }.Select(x => label.LinkAt(new(270 + x, 480), null)));
        Assert.Equal("日", label.Missing("Été 日"));
    }

    [Fact]
    public void Centred_lines_share_their_words()
    {
        using var host = new TestHost();
        var label = Show(host, new Label { Text = "One more word than this line can hold", Wraps = true }, new(700, 200));
        // Centred, the eight words split four and four; aligned left, the first line takes the
        // seven that fit.
        Assert.Equal("One more word than", FirstLine());
        label.Align = Anchors.Left;
        Assert.Equal("One more word than this line can", FirstLine());

        // The two lines lie around the middle of the box, so the first character whose caret is
        // below 0 begins the second line.
        string FirstLine() => label.Text[..Enumerable.Range(0, label.Text.Length).First(i => label.CaretAt(i).Position.Y < 0)].Trim();
    }

    [Fact]
    public void A_label_gives_its_size_to_the_layout()
    {
        using var host = new TestHost();
        var label = Show(host, new Label { Text = "Some words that need two lines", Wraps = true }, new(10));
        // At a width of 400 the text needs two lines, and that height passes from the label
        // through the column to FitToContent.
        label.Object.Parent!.Box.Size = new(400, 10);
        label.Object.Parent.Add(new Column { SizesChildren = true });
        label.Object.Parent.Add(new FitToContent { Height = true });
        host.Frame(0.1);
        // 40 is the size of a label that sets none.
        var line = 40 * Face.LineHeight;
        Assert.Equal(2 * line, label.Object.Parent.Box.Rect.Height, 2);

        label.Text = "One";
        host.Frame(0.1);
        Assert.Equal(line, label.Object.Parent.Box.Rect.Height, 2);
    }

    /// <summary>
    /// Two nested boxes give the label a parent of its own, to which a test can add a layout group
    /// without touching the canvas.
    /// </summary>
    static Label Show(TestHost host, Label label, Vector2 size)
    {
        host.Frame(0.1);
        host.App.Scenes.Lasting.Root.Add(new SceneObject
        {
            Components = [new Canvas()],
            Children = [new() { Box = { Size = size }, Children = [new() { Box = { Size = size }, Components = [label] }] }],
        });
        return label;
    }
}

using System.Globalization;
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The kinds of writing on the screens. A text may shrink to seven tenths, since other languages run longer.</summary>
static class Texts
{
    const float Smallest = 28;

    public static Label Title(float size = 70) => Short(size, Color.White, new(Inks.Coral));

    public static Label Heading(float size = 50) => Short(size, Inks.Ink, null);

    public static Label Sentence(float size = 36) => new()
    {
        Font = Font.Bold,
        Size = size,
        MinSize = MathF.Max(Smallest, size * 0.7f),
        Color = Inks.SecondInk,
        Wraps = true,
    };

    /// <summary>A number in a bar or a badge.</summary>
    public static Label Value(float size = 38) => Short(size, Color.White, null);

    public static Label On(ButtonStyle style, float size) => Short(size, style.Text, style.Outline);

    /// <summary>A label in a box of its own, with a text from the language tables.</summary>
    public static SceneObject Place(Label label, string? term, Anchors anchors, Vector2 size, Vector2 position = default) => new(term ?? "Text")
    {
        Box = { Anchors = anchors, Size = size, Position = position },
        Components = term == null ? [label] : [label, new LocalisedLabel { Term = term }],
    };

    public static SceneObject Fill(Label label, string? term = null) => Place(label, term, Anchors.Fill, new(-40, 0));

    /// <summary>Names a place in the player's language.</summary>
    /// <param name="name">As the server calls it, which also serves for places that have no text yet.</param>
    public static void SetPlace(LocalisedLabel label, string? name)
    {
        label.Object.Get<Label>()!.Text = name ?? "";
        label.Term = App.Current.Language.Translate($"place/{name}") == null ? "" : $"place/{name}";
    }

    /// <summary>Digits in groups, as they are written in the player's language.</summary>
    public static string Number(int value) => value.ToString("N0", CultureInfo.GetCultureInfo(App.Current.Language.Code));

    static Label Short(float size, Color color, Outline? outline) => new()
    {
        Size = size,
        MinSize = MathF.Min(size, MathF.Max(Smallest, size * 0.7f)),
        Color = color,
        Outline = outline,
    };
}

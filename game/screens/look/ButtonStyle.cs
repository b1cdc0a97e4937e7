using Engine;

namespace Tiles;

/// <summary>The colour of a button and how it is written on.</summary>
sealed class ButtonStyle
{
    /// <summary>The way forward.</summary>
    public static readonly ButtonStyle Green = new("green", Color.White, Inks.Green);

    /// <summary>Every second choice.</summary>
    public static readonly ButtonStyle Paper = new("paper", Inks.Ink, null);
    public static readonly ButtonStyle Coral = new("coral", Color.White, Inks.Coral);

    /// <summary>What an advert pays for.</summary>
    public static readonly ButtonStyle Sea = new("sea", Color.White, Inks.Sea);

    /// <summary>Hard levels, and nothing else.</summary>
    public static readonly ButtonStyle Violet = new("violet", Color.White, Inks.Violet);
    public static readonly ButtonStyle Off = new("off", Color.White, Inks.Off);

    ButtonStyle(string name, Color text, Color? line)
    {
        (Ground, Round, Text) = (Art.Button(name), Art.Round(name), text);
        Outline = line is { } color ? new(color) : null;
    }

    public Sprite Ground { get; }

    public Sprite Round { get; }

    public Color Text { get; }

    public Outline? Outline { get; }

    /// <summary>Glyphs are brown on paper and white elsewhere.</summary>
    public Color Glyph => Outline == null ? Inks.Brown : Color.White;
}

using System.Collections.Concurrent;
using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>The fonts of the content, and those of the machine for what they lack.</summary>
static class Typefaces
{
    static readonly ConcurrentDictionary<string, Typeface> Own = new();
    static readonly ConcurrentDictionary<string, Typeface> Machine = new();
    static readonly ConcurrentDictionary<Rune, Typeface?> ByRune = new();

    /// <summary>May run on any thread, while the window opens.</summary>
    public static void Load()
    {
        Of(Font.Bold);
        Of(Font.ExtraBold);
    }

    public static Typeface Of(Font font) => Own.GetOrAdd(font.Name, static name =>
        name == Font.ExtraBold.Name ? new(Read(Font.Bold.Name), added: 0.022f) : new(Read(name)));

    /// <summary>A font of the machine that has this character.</summary>
    public static Typeface? For(Rune rune) => ByRune.GetOrAdd(rune, static rune =>
    {
        var found = SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, rune.Value);
        if (found == null) return null;
        return Machine.GetOrAdd($"{found.FamilyName} {found.FontWeight} {found.FontSlant}", static (_, found) => new(found), found);
    });

    /// <summary>Whether every letter of the text has a font; signs do not count.</summary>
    public static bool CanDraw(string text) =>
        text.EnumerateRunes().All(rune => !Rune.IsLetter(rune) || Of(Font.Bold).Has(rune) || For(rune) != null);

    static SKTypeface Read(string name)
    {
        var file = Path.Combine(AppContext.BaseDirectory, "content", "fonts", $"{name}.ttf");
        return SKTypeface.FromFile(file) ?? throw new InvalidOperationException($"'{file}' is no font.");
    }
}

using System.Collections.Concurrent;
using System.Runtime.Loader;
using System.Text;
using SkiaSharp;

namespace Engine;

/// <summary>The fonts that come with the engine, and those of the machine for what they lack.</summary>
static class Typefaces
{
    const string Package = "Avalonia.Fonts.Inter.dll";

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

    /// <summary>
    /// The package keeps its fonts in one resource: the length of an index, a version, the number of files,
    /// then for each its path, offset and size.
    /// </summary>
    static SKTypeface Read(string name)
    {
        var assembly = AssemblyLoadContext.Default.LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, Package));
        using var resource = assembly.GetManifestResourceStream("!AvaloniaResources")
            ?? throw new InvalidOperationException($"{Package} holds no fonts.");
        using var reader = new BinaryReader(resource);
        var start = reader.ReadInt32() + sizeof(int);
        reader.ReadInt32();
        for (var count = reader.ReadInt32(); count > 0; count--)
        {
            var path = reader.ReadString();
            var (offset, size) = (reader.ReadInt32(), reader.ReadInt32());
            if (Path.GetFileNameWithoutExtension(path) != name) continue;
            resource.Position = start + offset;
            using var data = SKData.CreateCopy(reader.ReadBytes(size));
            return SKTypeface.FromData(data);
        }

        throw new InvalidOperationException($"There is no font '{name}'.");
    }
}

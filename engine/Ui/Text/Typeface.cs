using System.Runtime.InteropServices;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Engine;

/// <summary>A font as pictures of its glyphs and the distances between them. All lengths are parts of the text's size.</summary>
sealed class Typeface
{
    readonly HarfBuzzSharp.Font shapes;
    readonly float unit;

    /// <param name="picture">The font.</param>
    /// <param name="added">Thickness that is added to every stroke.</param>
    public Typeface(SKTypeface picture, float added = 0)
    {
        (Picture, Added) = (picture, added);
        unit = 1f / picture.UnitsPerEm;
        using var face = new Face((_, tag) => Table(picture, tag)) { UnitsPerEm = picture.UnitsPerEm };
        shapes = new(face);
        shapes.SetScale(picture.UnitsPerEm, picture.UnitsPerEm);
        shapes.SetFunctionsOpenType();
        if (!shapes.TryGetHorizontalFontExtents(out var extents)) return;
        (Ascent, Descent) = (extents.Ascender * unit, -extents.Descender * unit);
    }

    public SKTypeface Picture { get; }

    public float Added { get; }

    /// <summary>From the baseline up.</summary>
    public float Ascent { get; } = 0.95f;

    /// <summary>From the baseline down.</summary>
    public float Descent { get; } = 0.25f;

    public float LineHeight => Ascent + Descent;

    public bool Has(Rune rune) => shapes.TryGetNominalGlyph(rune.Value, out _);

    /// <summary>Turns the buffer's text into glyphs.</summary>
    public void Shape(HarfBuzzSharp.Buffer buffer) => shapes.Shape(buffer);

    public float Length(int units) => units * unit;

    /// <summary>A part of the font file. Those of Asian fonts are too large to be read whole.</summary>
    static Blob Table(SKTypeface picture, uint tag)
    {
        if (!picture.TryGetTableData(tag, out var bytes)) return Blob.Empty;
        var memory = Marshal.AllocHGlobal(bytes.Length);
        Marshal.Copy(bytes, 0, memory, bytes.Length);
        return new(memory, bytes.Length, MemoryMode.ReadOnly, () => Marshal.FreeHGlobal(memory));
    }
}

using System.Numerics;
using System.Text;

namespace Engine;

/// <summary>
/// Text with the tags &lt;b&gt;, &lt;color=#RRGGBB&gt;, &lt;link="id"&gt; and &lt;mspace=0.6em&gt;.
/// </summary>
public sealed class Label : Visual, ILayoutSize
{
    readonly TextShape shape = new();
    readonly TextLines lines;
    readonly List<PaintedGlyph> painted = [];
    string text = "";
    Font font = Font.ExtraBold;
    float size = 40;
    float? minSize;
    Outline? outline;
    Anchors align = Anchors.Center;
    Edges margins;
    bool wraps;
    bool isPlain;
    bool isFaded;
    bool isShaped;
    float pixelsPerUnit;
    Vector2 scroll;
    Rect? arrangedIn;
    (float Width, Vector2 Size)? measured;

    public Label() => lines = new(shape);

    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            Change(ref text, value);
            TextChanged?.Invoke();
        }
    }

    public Font Font
    {
        get => font;
        set => Change(ref font, value);
    }

    public float Size
    {
        get => size;
        set => Change(ref size, value);
    }

    /// <summary>Lets the text shrink to fit.</summary>
    public float? MinSize
    {
        get => minSize;
        set => Change(ref minSize, value);
    }

    public Outline? Outline
    {
        get => outline;
        set => Change(ref outline, value);
    }

    public Anchors Align
    {
        get => align;
        set => Change(ref align, value);
    }

    public Edges Margins
    {
        get => margins;
        set => Change(ref margins, value);
    }

    public bool Wraps
    {
        get => wraps;
        set => Change(ref wraps, value);
    }

    public Action? TextChanged { get; set; }

    /// <summary>A text that wraps may get as narrow as it must.</summary>
    public Vector2 Min => Preferred * ((minSize ?? size) / size) * new Vector2(wraps ? 0 : 1, 1);

    public Vector2 Preferred
    {
        get
        {
            var width = wraps && Object.HasBox ? Area.Width : float.PositiveInfinity;
            if (measured is { } known && known.Width == width) return known.Size;
            Shape();
            var whole = lines.Measure(size, float.PositiveInfinity, Face.LineHeight);
            if (wraps) whole.Y = lines.Measure(size, width, Face.LineHeight).Y;
            whole += new Vector2(margins.Horizontal, margins.Vertical);
            measured = (width, whole);
            return whole;
        }
    }

    public Vector2 Flexible => Vector2.Zero;

    internal override Matrix4x4 MeshToWorld
    {
        get
        {
            var place = base.MeshToWorld;

            // Without a box, 100 units of text are one of the world, as with pictures.
            if (!Object.HasBox) return Matrix4x4.CreateScale(0.01f) * place;

            // Text that is neither scaled nor turned is sharp when it lies on whole pixels.
            if (MathF.Abs(place.M11 - pixelsPerUnit) < 1e-5f && place.M12 == 0) (place.M41, place.M42) = (MathF.Round(place.M41), MathF.Round(place.M42));
            return place;
        }
    }

    /// <summary>Tags are shown as they stand, for what the player types.</summary>
    internal bool IsPlain
    {
        get => isPlain;
        set => Change(ref isPlain, value);
    }

    Typeface Face => Typefaces.Of(font);

    /// <summary>How much longer the text is than its box.</summary>
    Vector2 Hidden => Vector2.Max(Vector2.Zero, new Vector2(lines.Width * lines.Size, wraps ? lines.HeightIn(Face) : 0) - Area.Size);

    Rect Area
    {
        get
        {
            if (!Object.HasBox) return default;
            var rect = Object.Box.Rect;
            return new(rect.X + margins.Left, rect.Y + margins.Bottom, rect.Width - margins.Horizontal, rect.Height - margins.Vertical);
        }
    }

    /// <summary>The link at a point of the screen.</summary>
    public string? LinkAt(Vector2 screen, Camera? camera)
    {
        Arrange();
        var point = Object.Box.FromScreen(screen, camera);
        foreach (var (glyph, start) in lines.Placed)
        {
            var isHit = point.X >= start.X && point.X <= start.X + glyph.Advance * lines.Size
                && point.Y >= start.Y - Face.Descent * lines.Size && point.Y <= start.Y + Face.Ascent * lines.Size;
            if (isHit && shape.StyleOf(glyph).Link is { } link) return link;
        }

        return null;
    }

    /// <summary>The characters of a text that the label's own font lacks.</summary>
    public string Missing(string text)
    {
        var missing = new StringBuilder();
        foreach (var rune in text.EnumerateRunes())
        {
            if (!Rune.IsControl(rune) && !Face.Has(rune)) missing.Append(rune);
        }

        return missing.ToString();
    }

    /// <summary>Lays out at once what depends on the text.</summary>
    public void Rebuild() => Layout.Rebuild(Object);

    /// <summary>The place before a character, on the baseline, and the size that the text is shown in.</summary>
    internal (Vector2 Position, float Size) CaretAt(int index)
    {
        Arrange();
        return (lines.CaretAt(index), lines.Size);
    }

    /// <summary>The character whose place is the nearest to this one.</summary>
    internal int IndexAt(Vector2 position)
    {
        Arrange();
        return lines.IndexAt(position, Face);
    }

    /// <summary>Moves a text that is too long for its box, so that the place before this character can be seen.</summary>
    internal void Reveal(int index)
    {
        var ((place, size), area) = (CaretAt(index), Area);
        var (below, above) = (place - new Vector2(0, Face.Descent * size), place + new Vector2(0, Face.Ascent * size));
        var beyond = Vector2.Max(Vector2.Zero, above - area.Max) + Vector2.Min(Vector2.Zero, below - area.Min);
        // Upwards on the screen is back to the beginning of the text.
        var to = Vector2.Clamp(scroll + beyond * new Vector2(1, -1), Vector2.Zero, Hidden);
        if (to == scroll) return;
        (scroll, arrangedIn) = (to, null);
        MarkChanged();
    }

    // An outline keeps its own colour.
    private protected override bool PaintsColor => true;

    protected internal override void Build(MeshBuilder mesh)
    {
        Arrange();
        pixelsPerUnit = Object.Above<Canvas>()?.Scale ?? 0.5f;
        painted.Clear();
        if (outline != null) Paint(outline);
        Paint(null);
        if (isFaded && outline != null && painted.Count > 0)
        {
            Add(mesh, WholeText.Of([.. painted]));
            return;
        }

        foreach (var glyph in painted) Add(mesh, glyph);
    }

    internal override void SetFaded(bool isFaded)
    {
        if (this.isFaded == isFaded) return;
        this.isFaded = isFaded;
        if (outline != null) MarkChanged();
    }

    void Add(MeshBuilder mesh, PaintedGlyph glyph)
    {
        var (spot, area, color) = glyph;
        mesh.Spot = spot;
        mesh.AddQuad(new(area.X / pixelsPerUnit, area.Y / pixelsPerUnit, area.Width / pixelsPerUnit, area.Height / pixelsPerUnit), new(0, 0, 1, 1), color);
    }

    void Paint(Outline? outline)
    {
        var pictures = Ambient.Get<GlyphPictures>();
        var pixels = lines.Size * pixelsPerUnit;
        for (var i = 0; i < lines.Placed.Count; i++)
        {
            var (glyph, start) = lines.Placed[i];
            if (glyph.IsSpace) continue;
            var at = (start + glyph.Offset * lines.Size) * pixelsPerUnit;
            var (spot, area) = pictures.Get(glyph, pixels, outline, ref at);
            if (spot == null) continue;
            var (corner, extent) = (at + area.Min * pixels, area.Size * pixels);
            painted.Add(new(spot, new(corner.X, corner.Y, extent.X, extent.Y), outline?.Color ?? shape.StyleOf(glyph).Color ?? Color.WithAlpha(1)));
        }
    }

    void Shape()
    {
        if (isShaped) return;
        isShaped = true;
        shape.Set(text, font, isPlain);
    }

    void Arrange()
    {
        Shape();
        var area = Area;
        if (arrangedIn == area) return;
        arrangedIn = area;
        var room = Object.HasBox ? area.Size : new(float.PositiveInfinity);
        lines.Fit(size, minSize ?? size, room, wraps, Face.LineHeight);
        var place = align.Pivot;
        if (wraps && place.X == 0.5f) lines.Balance(room.X);
        var hidden = isPlain ? Hidden : default;
        if (hidden.X > 0) place.X = Math.Min(1, scroll.X / hidden.X);
        if (hidden.Y > 0) place.Y = 1 - Math.Min(1, scroll.Y / hidden.Y);
        lines.Place(area, place, Face);
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        Repaint(ref field, value);
        (isShaped, arrangedIn, measured) = (false, null, null);
        if (IsAttached && Layouts.FollowsContent(Object)) Layout.Mark(Object);
    }
}

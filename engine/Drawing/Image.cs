/*
 * Builds the mesh of a picture from its box or natural size, the way it fits and how much of it is
 * filled. The override goes before the sprite, the sprite before the texture, and without any of
 * them the area is plain. Setters pass new values through Repaint, and Build later chooses between
 * a sector, nine slices and a single quad. Slices and quad both go through AddPart, which cuts
 * them at the fill.
 */
using System.Numerics;

namespace Engine;

/// <summary>Shows a picture, or a plain area without one. It fills its box; without a box it has its natural size.</summary>
public class Image : Visual
{
    Sprite? sprite;
    Sprite? @override;
    Texture? texture;
    float fill = 1;
    FillKind fillKind;
    ImageFit fit;

    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            Repaint(ref sprite, value);
            PaintAhead();
        }
    }

    /// <summary>Shown in place of the sprite while it is set.</summary>
    public Sprite? Override
    {
        get => @override;
        set => Repaint(ref @override, value);
    }

    public Texture? Texture
    {
        get => texture;
        set => Repaint(ref texture, value);
    }

    /// <summary>The part that is shown, 0 to 1.</summary>
    public float Fill
    {
        get => fill;
        // Clamped here, so Build and its helpers can rely on 0 to 1.
        set => Repaint(ref fill, Math.Clamp(value, 0, 1));
    }

    public FillKind FillKind
    {
        get => fillKind;
        set => Repaint(ref fillKind, value);
    }

    public ImageFit Fit
    {
        get => fit;
        set => Repaint(ref fit, value);
    }

    Sprite? Shown => @override ?? sprite;

    /// <summary>
    /// In pixels; 100 by 100 when there is no picture.
    /// </summary>
    Vector2 NaturalSize => Shown?.Size ?? (texture == null ? new(100) : new(texture.Size.X, texture.Size.Y));

    /// <summary>Gives the box the size of the picture.</summary>
    public void SetNaturalSize()
    {
        Object.Box.AnchorMax = Object.Box.AnchorMin;
        Object.Box.Size = NaturalSize;
    }

    /// <summary>Side by side with the other pictures of a screen that appears.</summary>
    internal void PaintAhead()
    {
        // Called both when the sprite is set and when running starts, as either may come last. It
        // looks at Shown, so an override is prepared instead of the sprite it hides.
        if (IsRunning && Shown is { Source: null } shown) Ambient.Get<Renderer>().Prepare(shown);
    }

    protected internal override void Build(MeshBuilder mesh)
    {
        if (fill <= 0) return;
        mesh.Spot = Shown is { } shown ? mesh.Pictures.Of(shown) : texture?.Spot;
        var size = NaturalSize;
        var area = AreaFor(size);
        var uv = new Rect(0, 0, 1, 1);
        // Must stay ahead of the fitting, which divides by the size of the area.
        if (area.Width <= 0 || area.Height <= 0) return;
        // A picture of 100 by 100 in an area of 200 by 100 has the ratios 2 and 1; the smaller
        // gives 100 by 100, centred.
        if (fit == ImageFit.KeepRatio) area = Resized(area, Smaller(area.Size / size) * size);
        // Here the area stays and the picture is cropped: 100 by 100 in 200 by 100 shows the full
        // width but only the middle half of the height, 0.25 to 0.75.
        if (fit == ImageFit.Cover) uv = Resized(uv, Smaller(size / area.Size) * area.Size / size);

        // Slice without a box or a border falls back to stretching, just as Auto does.
        var isSliced = fit is ImageFit.Auto or ImageFit.Slice && Object.HasBox && Shown is { Border: var border } && border != default;
        // A partial radial fill goes before slicing, so a bordered sprite is stretched until its
        // fill reaches 1.
        if (fillKind == FillKind.Radial && fill < 1) AddSector(mesh, area, uv);
        else if (isSliced) AddSlices(mesh, area, Shown!);
        else AddPart(mesh, area, uv, area);
    }

    private protected override void RunningChanged(bool running)
    {
        base.RunningChanged(running);
        if (running) PaintAhead();
    }

    static float Smaller(Vector2 v) => MathF.Min(v.X, v.Y);

    Rect AreaFor(Vector2 size)
    {
        if (Object.HasBox) return Object.Box.Rect;
        // A hundred pixels make one unit, and the pivot lies at the object's origin: 200 by 100
        // with a central pivot starts at (-1, -0.5).
        size /= 100;
        var corner = -size * (Shown?.Pivot ?? new(0.5f));
        return new(corner.X, corner.Y, size.X, size.Y);
    }

    static Rect Resized(Rect rect, Vector2 size)
    {
        var corner = rect.Center - size / 2;
        return new(corner.X, corner.Y, size.X, size.Y);
    }

    void AddSlices(MeshBuilder mesh, Rect area, Sprite shown)
    {
        var border = shown.Border;
        var scale = SliceScale(area.Size, shown);
        // Borders are scaled in the area but not in the picture below, so each corner shows its
        // full piece of the sprite at another size.
        Span<float> xs = [area.X, area.X + border.Left * scale, area.Right - border.Right * scale, area.Right];
        Span<float> ys = [area.Y, area.Y + border.Bottom * scale, area.Top - border.Top * scale, area.Top];
        Span<float> us = [0, border.Left / shown.Size.X, 1 - border.Right / shown.Size.X, 1];
        Span<float> vs = [0, border.Bottom / shown.Size.Y, 1 - border.Top / shown.Size.Y, 1];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                AddPart(mesh, new(xs[column], ys[row], xs[column + 1] - xs[column], ys[row + 1] - ys[row]),
                    new(us[column], vs[row], us[column + 1] - us[column], vs[row + 1] - vs[row]), area);
            }
        }
    }

    /// <summary>A picture that is lower than it was drawn, or cut in one direction only, is scaled as a whole: its ends keep their shape.</summary>
    static float SliceScale(Vector2 size, Sprite shown)
    {
        var (border, natural) = (shown.Border, size / shown.Size);
        if (border.Horizontal <= 0) return natural.X;
        var scale = border.Vertical <= 0 ? natural.Y : MathF.Min(1, natural.Y);
        // Keeps the left and right borders from overlapping: borders of 40 together in a width of
        // 30 allow at most 0.75.
        return MathF.Min(scale, size.X / border.Horizontal);
    }

    /// <summary>Adds what the filling leaves of a part of the whole area.</summary>
    void AddPart(MeshBuilder mesh, Rect part, Rect uv, Rect whole)
    {
        var end = fillKind switch
        {
            FillKind.Horizontal => new Vector2(whole.X + whole.Width * fill, whole.Top),
            FillKind.Vertical => new(whole.Right, whole.Y + whole.Height * fill),
            _ => whole.Max,
        };
        // The share of this part that lies before the end. With the end at 50, a part from 40 to
        // 80 keeps 0.25, in the picture as well; one wholly beyond it keeps 0. A part without size
        // is dropped by the next check, as dividing floats by zero does not throw.
        var kept = Vector2.Clamp((end - part.Min) / part.Size, Vector2.Zero, Vector2.One);
        if (part.Width <= 0 || part.Height <= 0 || kept.X <= 0 || kept.Y <= 0) return;
        mesh.AddQuad(new(part.X, part.Y, part.Width * kept.X, part.Height * kept.Y), new(uv.X, uv.Y, uv.Width * kept.X, uv.Height * kept.Y), Color.White);
    }

    /// <summary>Clockwise from the top.</summary>
    void AddSector(MeshBuilder mesh, Rect area, Rect uv)
    {
        var middle = Add(new(0.5f));
        var before = Add(new(0.5f, 1));
        // Steps from corner to corner, at 1/8, 3/8, 5/8 and 7/8 of a turn, so that the triangles
        // follow the rectangle's outline. A fill of 0.5 gives three triangles, ending at 0.125,
        // 0.375 and 0.5.
        for (var corner = 0.125f; ; corner += 0.25f)
        {
            var next = Add(OnEdge(MathF.Min(corner, fill)));
            mesh.AddTriangle(middle, before, next);
            before = next;
            if (corner >= fill) return;
        }

        int Add(Vector2 at) => mesh.Add(new(new(area.Min + area.Size * at, 0), Color.White, uv.Min + uv.Size * at));

        static Vector2 OnEdge(float turn)
        {
            var way = new Vector2(MathF.Sin(turn * MathF.Tau), MathF.Cos(turn * MathF.Tau));
            // Stretches the direction until its longer side is one half, which puts it on the edge
            // of the unit square: an eighth of a turn gives (1, 1), a quarter (1, 0.5).
            return new Vector2(0.5f) + way / (2 * MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y)));
        }
    }
}

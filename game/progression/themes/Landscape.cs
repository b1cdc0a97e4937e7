using Engine;

namespace Tiles;

/// <summary>The land of a chapter: sheets of tinted paper, the lower ones before the upper ones.</summary>
public sealed class Landscape : Visual
{
    const float Spacing = 200;

    /// <summary>The part of a sheet that can be seen above the next one.</summary>
    const float Visible = 420;

    /// <summary>From the upper edge of the picture to the edge of the paper.</summary>
    const float Shadow = 96;

    ThemeBackgroundModel? model;
    float blendingAreaSize;

    public void Show(ThemeBackgroundModel model, float blendingAreaSize)
    {
        (this.model, this.blendingAreaSize) = (model, blendingAreaSize);
        model.ThemeAsset.Land.Sheet.PaintAhead();
        MarkChanged();
    }

    protected override void Build(MeshBuilder mesh)
    {
        if (model == null) return;
        var band = model.ThemeAsset.Land.Sheet;
        var bottom = model.Bounds.Min.Y - model.MarginBottom;
        var top = model.Bounds.Max.Y + model.MarginTop;
        mesh.Show(band);

        // All chapters share one grid, so that they fit together.
        var (first, last) = ((int)MathF.Floor(bottom / Spacing), (int)MathF.Ceiling(top / Spacing) - 1);

        // The ends of the map are covered, too.
        if (model.Above == null) last++;
        if (model.Below != null) first++;
        for (var i = last; i >= first; i--) AddSheet(mesh, band, i);
    }

    void AddSheet(MeshBuilder mesh, Sprite band, int index)
    {
        var edge = index * Spacing + 36 * MathF.Sin(index * 2.4f);
        var upper = edge + Shadow - model!.Position.Y;
        var width = band.Size.X;
        var isMirrored = index % 2 != 0;
        var uv = new Rect(isMirrored ? 1 : 0, 1 - Visible / band.Size.Y, isMirrored ? -1 : 1, Visible / band.Size.Y);
        mesh.AddQuad(new(-width / 2, upper - Visible, width, Visible), uv, ColorAt(edge));
    }

    /// <summary>Towards its ends a chapter takes on the colours of its neighbours.</summary>
    Color ColorAt(float y)
    {
        var (bottom, top) = (model!.Bounds.Min.Y, model.Bounds.Max.Y);
        var color = model.ThemeAsset.Land.At((y - bottom) / (top - bottom));
        if (model.Above != null) color = Color.Mix(color, model.Above.ThemeAsset.Land.At(0), Nearness(top - y));
        if (model.Below != null) color = Color.Mix(color, model.Below.ThemeAsset.Land.At(1), Nearness(y - bottom));
        return color;

        float Nearness(float distance) => Math.Clamp(0.5f - distance / blendingAreaSize, 0, 0.5f);
    }
}

/*
 * Draws SVG pictures into one PNG, a cell for each. Write loads them, finds a cell size that fits
 * the largest and moves the canvas from cell to cell. DrawCell then shows the picture large in
 * colour and in grey, and below that its name and three small versions: plain, on a tile and on a
 * covered tile. Sizes go through Fit, which keeps the proportions.
 */
using SkiaSharp;
using Svg.Skia;

namespace Pictures;

/// <summary>Shows pictures side by side, so that each can be judged by its silhouette, its grey value and its look on a tile.</summary>
static class ContactSheet
{
    const int Gap = 16;
    const int Small = 48;
    const int Widest = 2400;

    static readonly SKColor Ink = SKColor.Parse("#43304F");
    static readonly SKColor Covered = SKColor.Parse("#A39CBA");

    /// <summary>
    /// Red, green and blue all get the same weighted sum, so the picture turns grey. The last row
    /// keeps the alpha.
    /// </summary>
    static readonly SKColorFilter Grey = SKColorFilter.CreateColorMatrix(
    [
        .3f, .59f, .11f, 0, 0,
        .3f, .59f, .11f, 0, 0,
        .3f, .59f, .11f, 0, 0,
        0, 0, 0, 1, 0,
    ]);

    public static int Write(IEnumerable<string> sources, string output, int size = 192, string ground = "#FFF8E8")
    {
        var pictures = sources.SelectMany(Files).Select(file => (Name: Path.GetFileNameWithoutExtension(file), Svg: Load(file))).ToList();
        if (pictures.Count == 0)
        {
            Console.Error.WriteLine("No pictures there.");
            return 1;
        }

        // The largest width and the largest height may come from different pictures; smaller ones
        // lie at the top left of their box.
        var box = new SKSizeI((int)pictures.Max(picture => Fit(picture.Svg, size).Width), (int)pictures.Max(picture => Fit(picture.Svg, size).Height));
        // Two large pictures with three gaps across. With square pictures of 192 a cell is 432
        // wide and 288 high.
        var cell = new SKSizeI(2 * box.Width + 3 * Gap, box.Height + Small + 3 * Gap);
        // Cells 432 wide give 5 columns, fewer if there are fewer pictures. Clamp would throw with
        // no pictures, but those have returned above.
        var columns = Math.Clamp(Widest / cell.Width, 1, pictures.Count);
        // Rounds up: 11 pictures in 5 columns need 3 rows.
        var rows = (pictures.Count + columns - 1) / columns;

        using var surface = SKSurface.Create(new SKImageInfo(columns * cell.Width, rows * cell.Height));
        surface.Canvas.Clear(SKColor.Parse(ground));
        for (var i = 0; i < pictures.Count; i++)
        {
            surface.Canvas.Save();
            surface.Canvas.Translate(i % columns * cell.Width, i / columns * cell.Height);
            DrawCell(surface.Canvas, pictures[i].Name, pictures[i].Svg, size, box);
            surface.Canvas.Restore();
        }

        using var image = surface.Snapshot();
        using var file = File.Create(output);
        image.Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
        return 0;
    }

    /// <summary>
    /// A folder is searched with all its subfolders, and sorting keeps the sheet the same from run
    /// to run. Anything else is taken for a file.
    /// </summary>
    static IEnumerable<string> Files(string source) =>
        Directory.Exists(source) ? Directory.EnumerateFiles(source, "*.svg", SearchOption.AllDirectories).Order() : [source];

    static SKPicture Load(string file) =>
        new SKSvg().Load(file) ?? throw new InvalidDataException($"{file} cannot be drawn.");

    /// <summary>
    /// The longer side becomes size: 200 × 100 at 192 gives 192 × 96.
    /// </summary>
    static SKSize Fit(SKPicture svg, float size)
    {
        var scale = size / Math.Max(svg.CullRect.Width, svg.CullRect.Height);
        return new SKSize(svg.CullRect.Width * scale, svg.CullRect.Height * scale);
    }

    static void DrawCell(SKCanvas canvas, string name, SKPicture svg, int size, SKSizeI box)
    {
        Draw(canvas, svg, Gap, Gap, size);
        Draw(canvas, svg, 2 * Gap + box.Width, Gap, size, Grey);

        var row = box.Height + 2 * Gap;
        using var font = new SKFont(SKTypeface.Default, 15);
        using var ink = new SKPaint { Color = Ink, IsAntialias = true };
        canvas.DrawText(name, Gap, row + Small / 2 + 5, SKTextAlign.Left, font, ink);

        // The right edge of the grey picture's box. The small ones are placed back from it in
        // steps of 52.
        var right = 2 * box.Width + 2 * Gap;
        Draw(canvas, svg, right - 3 * (Small + 4), row, Small);
        DrawTile(canvas, svg, right - 2 * (Small + 4), row);
        DrawTile(canvas, svg, right - (Small + 4), row, SKColorFilter.CreateBlendMode(Covered, SKBlendMode.Modulate));
    }

    /// <summary>
    /// The layer gathers tile and picture first, so that the filter tints both together when
    /// Restore merges it.
    /// </summary>
    static void DrawTile(SKCanvas canvas, SKPicture svg, float x, float y, SKColorFilter? filter = null)
    {
        using var layer = new SKPaint { ColorFilter = filter };
        using var ivory = new SKPaint { Color = SKColor.Parse("#FFF7E6"), IsAntialias = true };
        canvas.SaveLayer(layer);
        canvas.DrawRoundRect(x, y, Small, Small, 8, 8, ivory);
        Draw(canvas, svg, x + 4, y + 4, Small - 8);
        canvas.Restore();
    }

    /// <summary>
    /// Moving comes before scaling, so x and y stay in sheet pixels. Restore ends the layer along
    /// with the move, the scale and the clip.
    /// </summary>
    static void Draw(SKCanvas canvas, SKPicture svg, float x, float y, float size, SKColorFilter? filter = null)
    {
        var fitted = Fit(svg, size);
        using var layer = new SKPaint { ColorFilter = filter };
        canvas.SaveLayer(layer);
        canvas.Translate(x, y);
        canvas.Scale(fitted.Width / svg.CullRect.Width);
        canvas.ClipRect(svg.CullRect);
        canvas.DrawPicture(svg);
        canvas.Restore();
    }
}

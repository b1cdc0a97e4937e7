/*
 * Paints an overview picture of many levels and saves it as a PNG. Write gives each level a box in
 * a grid and moves the canvas there, so that Draw can work with coordinates inside the box. Draw
 * first collects the covered cells and then paints from the bottom layer to the top, with DrawTile
 * for each single tile.
 */
using Engine;
using SkiaSharp;
using Tiles;

namespace Levels;

/// <summary>Draws all levels side by side, as a player sees their boards.</summary>
static class LevelSheet
{
    const int Columns = 15;
    const int Pitch = 16;
    const int LayerStep = 4;
    const int TileHeight = 5;

    /// <summary>
    /// A box is 152 by 236 pixels: 8 columns and 10 rows of cells, with room for the title, the
    /// raised layers and the edges.
    /// </summary>
    static readonly SKSizeI Box = new(8 * Pitch + 24, 10 * Pitch + 76);
    static readonly SKColor Ink = SKColor.Parse("#43304F");

    public static void Write(IReadOnlyList<Level> levels, string path)
    {
        // Rounds up, so that a last row that is not full gets its space: 31 levels need 3 rows.
        var rows = (levels.Count + Columns - 1) / Columns;
        using var surface = SKSurface.Create(new SKImageInfo(Math.Min(levels.Count, Columns) * Box.Width, rows * Box.Height));
        surface.Canvas.Clear(SKColor.Parse("#3D93A8"));
        for (var i = 0; i < levels.Count; i++)
        {
            // Without Save and Restore the shifts would add up. The level at index 17 starts at
            // column 2 of row 1, which is 304, 236.
            surface.Canvas.Save();
            surface.Canvas.Translate(i % Columns * Box.Width, i / Columns * Box.Height);
            Draw(surface.Canvas, levels[i]);
            surface.Canvas.Restore();
        }
        using var image = surface.Snapshot();
        using var file = File.Create(path);
        image.Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
    }

    static void Draw(SKCanvas canvas, Level level)
    {
        using var font = new SKFont(SKTypeface.Default, 13);
        using var white = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawText($"{level.Id} {level.Name}", 6, 14, SKTextAlign.Left, font, white);
        var covered = new HashSet<Int3>();
        var below = new List<Vector4Int>();
        // Has to be complete before anything is painted, as a tile is drawn before those that lie
        // on it.
        foreach (var cell in level.IterateFromTopToBottom(cell => cell.HasAnyTile))
        {
            TilePositionProvider.FillAllPositionsBelow(cell.Position, below);
            covered.UnionWith(below.Select(position => (Int3)position));
        }
        foreach (var layer in level.Layers)
        {
            // Upper rows go first. The side of a tile is 18 pixels high but rows are 16 apart, so
            // the next row has to paint over the rest.
            foreach (var cell in layer.Cells.Where(cell => cell.HasAnyTile).OrderByDescending(cell => cell.Position.Y))
            {
                // Odd layers lie half a cell to the right and upwards, on the corners of the tiles
                // below.
                var shift = layer.Index % 2 == 0 ? 0 : Pitch / 2f;
                var x = 12 + shift + cell.Position.X * Pitch;
                // The canvas counts downwards and the board upwards, hence 9 - Y. A cell with Y =
                // 0 on layer 1 lands at 50 + 144 - 8 - 4 = 182.
                var y = 50 + (9 - cell.Position.Y) * Pitch - shift - layer.Index * LayerStep;
                var depth = level.CustomDataStackTiles.GetStackedTileTypesOnCellPosition(cell.Position)?.Length ?? 1;
                // The lowest tile of a stack is drawn first, and each one shows 3 pixels below the
                // one on top of it.
                for (var i = depth - 1; i >= 0; i--) DrawTile(canvas, x, y + i * 3, cell.TileType, covered.Contains(cell.Position));
            }
        }
    }

    static void DrawTile(SKCanvas canvas, float x, float y, char type, bool isCovered)
    {
        var face = type switch { TileType.Match4 => "#86BAFF", TileType.Teleporting => "#7FE3D6", _ => "#FFF7E6" };
        using var side = new SKPaint { Color = SKColor.Parse("#CF7F1A"), IsAntialias = true };
        using var paint = new SKPaint { Color = SKColor.Parse(face), IsAntialias = true };
        using var line = new SKPaint { Color = Ink, IsAntialias = true, IsStroke = true, StrokeWidth = 0.8f };
        // Multiplies the colour of the face only, so covered tiles get darker but keep the hue of
        // their type.
        if (isCovered) paint.ColorFilter = SKColorFilter.CreateBlendMode(SKColor.Parse("#A39CBA"), SKBlendMode.Modulate);
        canvas.DrawRoundRect(x, y, Pitch - 1, Pitch - 1 + TileHeight - 2, 3, 3, side);
        canvas.DrawRoundRect(x, y, Pitch - 1, Pitch - 1, 3, 3, paint);
        canvas.DrawRoundRect(x, y, Pitch - 1, Pitch - 1, 3, 3, line);
    }
}

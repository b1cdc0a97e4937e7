namespace Levels;

/// <summary>The drawings of figures.txt by name.</summary>
sealed class Figures
{
    readonly Dictionary<string, string[]> drawings = [];

    public Figures(string path)
    {
        foreach (var block in File.ReadAllText(path).Split("\n\n", StringSplitOptions.RemoveEmptyEntries))
        {
            var lines = block.Split('\n', StringSplitOptions.RemoveEmptyEntries);
            if (lines.Length > 1 && !lines[0].StartsWith('#')) drawings.Add(lines[0], lines[1..]);
        }
    }

    public Sheet Draw(string name, int layer)
    {
        var (rows, sheet) = (drawings[name], new Sheet(layer));
        if (rows.Length != sheet.Height) throw new InvalidDataException($"The figure '{name}' does not fit layer {layer}.");
        for (var y = 0; y < sheet.Height; y++)
        {
            for (var x = 0; x < sheet.Width; x++)
            {
                // Half a drawing is mirrored. The first row is the upper one, and y grows upwards.
                var letter = rows[sheet.Height - 1 - y][x < rows[0].Length ? x : sheet.Width - 1 - x];
                sheet[x, y] = letter switch { '.' => 0, '#' => 1, _ => letter - '0' };
            }
        }
        return sheet;
    }
}

using System.Globalization;
using Engine;

namespace Tiles;

public static class Int3Extensions
{
    /// <summary>The form that level records use as the key of a cell.</summary>
    public static string ToShortString(this Int3 cell) => string.Create(CultureInfo.InvariantCulture, $"{cell.X},{cell.Y},{cell.Z}");
}

/*
 * Stores the order of teleporting cells as a dictionary from position to place, sorting by place
 * when reading and numbering from 0 when writing.
 */
using System.Globalization;

namespace Tiles;

/// <summary>The order of the teleporting tiles: from the cell to its place in the order.</summary>
public sealed class LevelCustomDataConverterTeleportingTiles : ILevelCustomDataConverter
{
    /// <summary>
    /// Places may have gaps: 5, 0 and 2 are read in the order 0, 2, 5. Repeated positions keep
    /// their first place only, since they would give the same key twice in ToDictionary.
    /// </summary>
    public void FillFromDictionary(IReadOnlyDictionary<string, string> dictionary, Level level) =>
        level.CustomDataTeleportingTiles = new()
        {
            PositionsOrder = [.. dictionary.OrderBy(entry => ReadPlace(entry.Value)).Select(entry => entry.Key.ToVector3IntFromShortString()).Distinct()],
        };

    public Dictionary<string, string> ToDictionary(Level level)
    {
        // A level of this type must have its order set before it is written.
        var data = level.CustomDataTeleportingTiles ?? throw new ArgumentException("Invalid teleporting tiles custom data", nameof(level));
        return data.PositionsOrder
            .Select((position, i) => (position, i))
            .ToDictionary(pair => pair.position.ToShortString(), pair => pair.i.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Throws the exception type that LevelConverter catches, so a bad number makes the level
    /// invalid.
    /// </summary>
    static int ReadPlace(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var place)
        ? place
        : throw new InvalidDataException($"'{text}' is no place in the order of teleporting tiles.");
}

/*
 * Converts the visiting order of teleporting tiles between a level and a text dictionary.
 */
namespace Tiles;

/// <summary>Keeps the order of the teleporting tiles: the key of each cell and its place.</summary>
public sealed class LevelCustomDataConverterTeleportingTiles : ILevelCustomDataConverter
{
    public void FillFromDictionary(IReadOnlyDictionary<string, string> dictionary, Level level)
    {
        // Checking all places first keeps int.Parse below from throwing; one bad place marks the
        // level invalid and leaves its tile data untouched.
        if (!dictionary.Values.All(place => int.TryParse(place, out _)))
        {
            level.IsValid = false;
            return;
        }
        level.CustomDataTeleportingTiles = new()
        {
            PositionsOrder = [.. dictionary.OrderBy(entry => int.Parse(entry.Value)).Select(entry => entry.Key.ToVector3IntFromShortString())],
        };
    }

    public Dictionary<string, string> ToDictionary(Level level)
    {
        var order = level.CustomDataTeleportingTiles?.PositionsOrder ?? throw new ArgumentException("Invalid teleporting tiles custom data");
        // Places are renumbered from 0, so cells read with places 5 and 9 are written with 0 and
        // 1. A cell listed twice makes ToDictionary throw.
        return order.Select((cell, place) => (cell, place)).ToDictionary(entry => entry.cell.ToShortString(), entry => entry.place.ToString());
    }
}

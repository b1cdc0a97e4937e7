using Engine;

namespace Tiles;

public sealed class LevelCustomDataTeleportingTiles
{
    /// <summary>The cells of the teleporting tiles in the order in which they are visited.</summary>
    public List<Int3> PositionsOrder { get; init; } = [];
}

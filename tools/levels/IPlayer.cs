using Tiles;

namespace Levels;

interface IPlayer
{
    /// <summary>The tile to tap next, or null to give up.</summary>
    Tile? Choose(HeadlessGame game);
}

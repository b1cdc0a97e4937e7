/*
 * Travels through the factories with the level; LevelNumber stays 0 unless set.
 */
namespace Tiles;

public sealed class NewGameParams
{
    public int LevelNumber { get; set; }
}

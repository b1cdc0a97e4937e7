/*
 * Tells whether a level can be played, is null, or exists but is invalid.
 */
namespace Tiles;

public enum MapLevelProviderError
{
    None = 0,
    LevelDoesntExist = 1,
    InvalidLevel = 2,
}

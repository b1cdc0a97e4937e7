/*
 * Lets MapLevelUnlockers choose how to play progress: more than three levels go Fast.
 */
namespace Tiles;

public enum MapLevelUnlockType
{
    OneAtATime = 0,
    Fast = 1,
}

/*
 * Tells two kinds of level apart; the number 1 is not assigned.
 */
namespace Tiles;

public enum LevelNodeType
{
    Default = 0,
    LastInChapter = 2,
}

/*
 * Grades a level's progress; a new model starts as Locked, the zero value.
 */
namespace Tiles;

public enum LevelNodeStates
{
    Locked = 0,
    Current = 1,

    /// <summary>Won.</summary>
    Default = 2,
}

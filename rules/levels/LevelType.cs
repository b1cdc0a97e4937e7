/*
 * Names the kinds of level that Level.Type can hold; GoalsFactoryFromLevel makes goals only for
 * Goals.
 */
namespace Tiles;

public static class LevelType
{
    public const string Classic = "classic";
    public const string Match4 = "match_four";
    public const string Goals = "goals";
    public const string TeleportingTiles = "teleporting";

    public static readonly IReadOnlyList<string> AllTypes = [Classic, Match4, Goals, TeleportingTiles];
}

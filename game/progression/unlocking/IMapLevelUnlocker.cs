namespace Tiles;

/// <summary>Plays the player's progress on the map.</summary>
public interface IMapLevelUnlocker
{
    MapLevelUnlockType Type { get; }

    /// <param name="startLevel">The level that was the next one when the map was last seen.</param>
    /// <param name="finishLevel">The one that is now.</param>
    Task UnlockLevels(int startLevel, int finishLevel);
}

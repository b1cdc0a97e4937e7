using Engine;

namespace Tiles;

/// <summary>Gets the levels of the map by their numbers.</summary>
public sealed class MapLevelProvider(LevelConverter levelConverter, ITileGameChapterLevelManager chapterLevelManager)
{
    /// <summary>Null for a level that cannot be played.</summary>
    public Level? GetLevel(int levelNumber)
    {
        var level = levelConverter.ConvertFromLevelConfig(chapterLevelManager.GetLevelConfig(levelNumber));
        if (level is { IsValid: true }) return level;
        Log.Warning($"Tried to play level number {levelNumber}, but it's {(level == null ? "null" : "invalid")}.");
        return null;
    }
}

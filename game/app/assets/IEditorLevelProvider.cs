namespace Tiles;

/// <summary>Levels to try things out, without the map.</summary>
public interface IEditorLevelProvider
{
    /// <param name="levelType">One of <see cref="LevelTypeVariation"/>.</param>
    Level? GetLevelByType(string levelType);

    Level? GetLevelByIndex(int levelIndex);
}

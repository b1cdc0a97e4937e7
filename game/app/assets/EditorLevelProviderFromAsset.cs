/*
 * Serves levels from the BuiltInLevelConfigs resource, looked up by type or by index and turned
 * into playable levels by the LevelConverter.
 */
using Halvark;

namespace Tiles;

public sealed class EditorLevelProviderFromAsset(LevelConverter levelConverter) : IEditorLevelProvider
{
    /// <summary>
    /// Read on first use and then kept; a resource that yields null counts as an empty config.
    /// </summary>
    readonly Lazy<BuiltInLevelConfigs> builtInLevelConfigs = new(() => JSON.DeserializeFromResources<BuiltInLevelConfigs>("BuiltInLevelConfigs") ?? new());

    /// <summary>
    /// A type that is not found passes null to the converter.
    /// </summary>
    public Level? GetLevelByType(string levelType) => levelConverter.ConvertFromLevelConfig(builtInLevelConfigs.Value.GetLevelByType(levelType)?.LevelData);

    public Level? GetLevelByIndex(int levelIndex) => levelConverter.ConvertFromLevelConfig(builtInLevelConfigs.Value.GetLevelByIndex(levelIndex).LevelData);
}

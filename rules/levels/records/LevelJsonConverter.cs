using Engine;
using Halvark;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>Levels as JSON text, one record a level.</summary>
public sealed class LevelJsonConverter(LevelConverter levelConverter)
{
    public string SerializeToJson(Level level, string levelEditorVersion, bool useLegacyConversion = false) =>
        JSON.Serialize(levelConverter.ConvertToLevelConfig(level, levelEditorVersion, useLegacyConversion));

    /// <summary>The level, or null when the text is no record at all.</summary>
    public Level? Deserialize(string json)
    {
        try
        {
            return levelConverter.ConvertFromLevelConfig(JSON.Deserialize<LevelConfig>(json));
        }
        catch (JsonException e)
        {
            Log.Error($"There was an exception trying to deserialize '{json}' to LevelData.\nMessage: {e.Message} at {e.StackTrace}");
            return null;
        }
    }
}

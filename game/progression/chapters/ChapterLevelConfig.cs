/*
 * Holds the visuals mark of one level from JSON, and compares it with the hard-level constant; a
 * missing mark is not hard.
 */
using Newtonsoft.Json;

namespace Tiles.ChapterManagement;

/// <summary>How one level looks.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ChapterLevelConfig
{
    [JsonProperty("v")]
    public string? LevelVisuals { get; set; }

    public bool IsHardVisualsLevel => LevelVisuals == LevelVisualsConstants.HardLevel;
}

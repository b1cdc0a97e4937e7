using Newtonsoft.Json;

namespace Tiles.ChapterManagement;

/// <summary>What happens to the number of icon types while the player's win rate lies in a band.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class DifficultyConfig
{
    /// <summary>In percent, as is the highest.</summary>
    [JsonProperty("from")]
    public int WinPercentMin { get; set; }

    [JsonProperty("to")]
    public int WinPercentMax { get; set; }

    [JsonProperty("diff")]
    public int TileIconsDifference { get; set; }
}

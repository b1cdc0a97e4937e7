using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class LevelLayoutConfig
{
    /// <summary>From the bottom up.</summary>
    [JsonProperty("ls")]
    public List<LayerConfig>? Layers { get; set; } = [];

    /// <summary>How many tiles carry each icon; the index is the icon's id.</summary>
    [JsonProperty("tt")]
    public List<int>? TileIcons { get; set; } = [];

    /// <summary>The version of the tool that wrote the record.</summary>
    [JsonProperty("v")]
    public string? LevelEditorVersion { get; set; } = "";

    /// <summary>What only levels of this type have.</summary>
    [JsonProperty("cd")]
    public Dictionary<string, string>? CustomData { get; set; } = [];

    /// <summary>For the cell of each stack the letters of its tiles.</summary>
    [JsonProperty("cds")]
    public Dictionary<string, string>? CustomDataStacks { get; set; } = [];

    public void Validate()
    {
        if (Layers == null)
        {
            LevelConfig.Report("Layers array is null");
            Layers = [];
        }

        if (TileIcons == null)
        {
            LevelConfig.Report("Tile icons array is null");
            TileIcons = [];
        }
    }
}

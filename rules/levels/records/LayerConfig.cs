using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class LayerConfig
{
    /// <summary>The older form of the cells: lengths of runs that are empty and full in turn.</summary>
    [JsonProperty("c")]
    public List<int>? CellsRle { get; set; } = [];

    /// <summary>The cells row by row, such as "3e2t" for three empty ones and two tiles.</summary>
    [JsonProperty("c2")]
    public string? CellsRle2 { get; set; }

    /// <summary>Below 1: the usual size of the layer's index.</summary>
    [JsonProperty("w")]
    public int Width { get; set; }

    [JsonProperty("h")]
    public int Height { get; set; }
}

using Newtonsoft.Json;

namespace Tiles.ChapterManagement;

/// <summary>A file with the records of a run of levels, one a line.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LevelPackConfig
{
    [JsonProperty("from")]
    public int From { get; set; }

    /// <summary>The last level in the pack.</summary>
    [JsonProperty("to")]
    public int To { get; set; }

    /// <summary>Names the content: a pack with a known hash is not downloaded again. The file itself is never hashed.</summary>
    [JsonProperty("sha256")]
    public string Hash { get; set; } = "";

    [JsonProperty("file")]
    public string FileUrl { get; set; } = "";

    public override string ToString() => $"LevelPack ({From}-{To})";
}

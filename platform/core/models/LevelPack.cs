using Newtonsoft.Json;

namespace Halvark.Models;

/// <summary>A file with the records of a run of levels.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class LevelPack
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
}

using Newtonsoft.Json;

namespace Halvark;

/// <summary>What the manifest beside a bundle tells of its content.</summary>
[JsonObject(MemberSerialization.OptIn)]
sealed class ManifestData
{
    /// <summary>0: unknown.</summary>
    [JsonProperty("CRC")]
    public uint CRC { get; set; }

    /// <summary>32 hexadecimal digits.</summary>
    [JsonProperty("Hash")]
    public string? Hash { get; set; }
}

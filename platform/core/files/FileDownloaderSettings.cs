using Newtonsoft.Json;

namespace Halvark;

[JsonObject(MemberSerialization.OptIn)]
sealed class FileDownloaderSettings
{
    /// <summary>Addresses whose files come with the program, with their "resources://" places.</summary>
    [JsonProperty("predownloaded")]
    public Dictionary<string, string> Predownloaded { get; set; } = [];
}

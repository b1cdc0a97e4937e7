using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>The answer to the first request and to those for the catalogue.</summary>
[JsonObject(MemberSerialization.OptIn)]
sealed class LiveOpsResponse
{
    [JsonProperty("catalog")]
    public Shop? Catalog { get; init; }
}

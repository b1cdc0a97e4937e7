/*
 * Carries the popups in two lists, plain and lasting, which TriggerRequestHandler hands on through
 * CampaignsReceived. A list missing from the answer is an empty array, not null.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>The answer to triggers: popups that they brought about.</summary>
[JsonObject(MemberSerialization.OptIn)]
sealed class LiveOpsCampaignsResponse
{
    [JsonProperty("creatives")]
    [JsonConverter(typeof(ReadableListConverter<CreativeModel>))]
    public CreativeModel[] Creatives { get; init; } = [];

    [JsonProperty("lasting_creatives")]
    [JsonConverter(typeof(ReadableListConverter<LastingCreativeModel>))]
    public LastingCreativeModel[] LastingCreativeModels { get; init; } = [];
}

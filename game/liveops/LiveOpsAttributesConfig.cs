/*
 * Carries the test ids that LiveOpsManager publishes as AbVariantsIds and sends as an attribute.
 */
using Newtonsoft.Json;

namespace Tiles;

/// <summary>Remote key "liveops_attributes".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LiveOpsAttributesConfig
{
    [JsonProperty("ab_variant_ids")]
    public int[]? AbVariantsIds { get; set; }
}

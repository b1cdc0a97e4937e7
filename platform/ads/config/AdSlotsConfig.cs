using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>The slots of one format by name. Each is a list of ad units of which one is to be loaded.</summary>
[JsonObject(MemberSerialization.OptIn)]
[Validator(typeof(AdSlotsConfigValidator))]
public sealed class AdSlotsConfig : IValidatable
{
    [JsonProperty("adslots")]
    [NotNull]
    public Dictionary<string, AdSlotLayoutData?>? AdSlots { get; init; }
}

/*
 * Carries one switch for the power-up tutorial, false unless the JSON turns it on.
 */
using Newtonsoft.Json;

namespace Tiles;

/// <summary>Remote key "power_up_tutorial".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PowerUpTutorialConfig
{
    [JsonProperty("enabled")]
    public bool TutorialEnabled { get; set; }
}

/*
 * Holds the unlock settings of both boosters, each null when the JSON has no such section.
 */
using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class BoosterUnlockersConfig
{
    [JsonProperty("booster_transform")]
    public BoosterUnlockConfig? TransformUnlockerConfig { get; set; }

    [JsonProperty("booster_destruction")]
    public BoosterUnlockConfig? DestructionUnlockerConfig { get; set; }

    /// <summary>
    /// The patterns do not match null, so a missing section counts as off.
    /// </summary>
    public bool AnyConfigEnabled() => TransformUnlockerConfig is { Enabled: true } || DestructionUnlockerConfig is { Enabled: true };
}

/*
 * Holds one reward and one multiplier from 0 to 10, without the chapter range that
 * CoinsForWinsSchema has.
 */
using Halvark;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>The coins of random levels.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CoinsForWinsSchemaRandom : ValidatableConfig
{
    [JsonProperty("reward")]
    public Reward? RewardAfterWin { get; set; }

    [JsonProperty("multiplier")]
    [ValidatableInt(0, MinValue = 0, MaxValue = 10)]
    public int Multiplier { get; set; }
}

using Halvark;
using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class CoinsForWinsSchema : ValidatableConfig
{
    /// <summary>The first entry is the reward.</summary>
    [JsonProperty("reward")]
    public List<Reward>? RewardAfterWin { get; set; }

    /// <summary>The factor for watching an ad; below 2 no ad is offered.</summary>
    [JsonProperty("multiplier")]
    [ValidatableInt(0, MinValue = 0, MaxValue = 10)]
    public int Multiplier { get; set; }

    [JsonProperty("from")]
    [ValidatableInt(1, MinValue = 1)]
    public int ChapterFrom { get; set; }

    /// <summary>The last chapter of the range; none means no end.</summary>
    [JsonProperty("to")]
    [ValidatableInt(1, MinValue = 1)]
    public int? ChapterTo { get; set; }
}

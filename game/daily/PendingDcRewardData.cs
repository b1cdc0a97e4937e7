using Halvark;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>A reward that a segment of a scrapbook has earned.</summary>
/// <param name="SegmentIndex">Counted through the whole scrapbook.</param>
/// <param name="IsForSingleSegment">It belongs to the segment, not to the whole picture.</param>
[JsonObject(MemberSerialization.OptIn)]
public sealed record PendingDcRewardData(
    [property: JsonProperty("scrapbook_id")] int ScrapbookId,
    [property: JsonProperty("segment")] int SegmentIndex,
    [property: JsonProperty("reward")] Reward Reward,
    [property: JsonProperty("game_type_flow")] string? GameTypeFlow,
    [property: JsonProperty("is_for_single_segment")] bool IsForSingleSegment) : IPendingReward
{
    [JsonProperty]
    public int Level => SegmentIndex;
}

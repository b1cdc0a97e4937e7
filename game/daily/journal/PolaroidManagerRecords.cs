using Newtonsoft.Json;

namespace Tiles;

/// <summary>The categories whose news the journal has still to show.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PolaroidManagerRecords
{
    /// <summary>They have got their last photo. The member's name is older than they are.</summary>
    [JsonProperty("unlocked_chapters", NullValueHandling = NullValueHandling.Ignore)]
    public List<int> CompletedCategories { get; set; } = [];

    /// <summary>They have got their first photo.</summary>
    [JsonProperty("unlocked_categories", NullValueHandling = NullValueHandling.Ignore)]
    public List<int> UnlockedCategories { get; set; } = [];
}

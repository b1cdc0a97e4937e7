using Newtonsoft.Json;

namespace Tiles;

/// <summary>What a reward comes to: numbers of items, as the inventory knows them.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class RewardResultData
{
    /// <summary>The reward was a chest, or held one.</summary>
    [JsonProperty("chest")]
    public bool IsChest { get; set; }

    /// <summary>One entry for each item, in the order of their first appearance.</summary>
    [JsonProperty("items")]
    public List<ItemData> Items { get; } = [];

    /// <summary>Servers send larger numbers than the inventory can hold.</summary>
    public void Add(string? id, long count)
    {
        var item = Items.Find(item => item.Id == id);
        if (item == null) Items.Add(item = new() { Id = id });
        item.Count = (int)Math.Min(item.Count + Math.Min(count, int.MaxValue), int.MaxValue);
    }
}

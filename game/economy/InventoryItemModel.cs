using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class InventoryItemModel(string itemId)
{
    public event InventoryModifiedDelegate? CountChanged;

    [JsonProperty("itemId")]
    public string ItemId => itemId;

    [JsonProperty("count")]
    public int Count
    {
        get;
        set
        {
            var previous = field;
            field = value;
            CountChanged?.Invoke(value, previous);
        }
    }
}

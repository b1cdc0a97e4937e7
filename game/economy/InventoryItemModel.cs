using Halvark;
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
            // A display that fails must not keep the new count from being saved.
            foreach (var handler in Delegate.EnumerateInvocationList(CountChanged)) ((Action)(() => handler(value, previous))).SafeInvoke();
        }
    }
}

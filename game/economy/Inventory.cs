/*
 * Keeps a count for each item id and stores them all as one JSON text in the preferences, under
 * InventoryId. The constructor loads that text; Add and Remove change a model found through Get
 * and then save the whole inventory. Setting a model's count calls its change handlers, so these
 * run before the new count is saved.
 */
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tiles;

/// <summary>What the player owns, stored as one text.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Inventory : IInventory
{
    const string DamagedSuffix = "_damaged";

    readonly Preferences preferences;

    /// <summary>
    /// Load looks for this same name in the stored text, so the two must change together or stored
    /// counts are lost.
    /// </summary>
    [JsonProperty("models")]
    readonly Dictionary<string, InventoryItemModel> models = [];

    public Inventory(string inventoryId, Preferences preferences)
    {
        InventoryId = inventoryId;
        this.preferences = preferences;
        if (preferences.Get(inventoryId, null) is { } stored) Load(stored);
    }

    public string InventoryId { get; }

    public void Add(string itemId, int count)
    {
        if (count < 0)
        {
            Log.Error("It's not possible to add negative value. Value must be positive.");
            return;
        }

        var item = Get(itemId);
        // Added as long, so a full count stays at int.MaxValue instead of overflowing to a
        // negative one.
        item.Count = (int)Math.Min((long)item.Count + count, int.MaxValue);
        // Adding 0 still calls the change handlers but writes nothing.
        if (count != 0) Save();
    }

    public bool Remove(string itemId, int count)
    {
        // Zero is refused like a negative count, so true means that something was really taken.
        if (count < 1)
        {
            Log.Error("It's not possible to remove negative value. Value must be positive.");
            return false;
        }

        var item = Get(itemId);
        if (item.Count < count)
        {
            Log.Error($"There are only {item.Count} {itemId} items in inventory. It's not possible to Remove {count}");
            return false;
        }

        item.Count -= count;
        Save();
        return true;
    }

    public int GetItemCount(string itemName) => Get(itemName).Count;

    public void Clear()
    {
        // Goes through a copy, because a change handler that asks for an unknown id makes Get add
        // to the dictionary, which would break the enumeration.
        foreach (var item in models.Values.ToArray()) Remove(item.ItemId, item.Count);
    }

    public void SubscribeCountChangedHandler(string itemId, InventoryModifiedDelegate handler) => Get(itemId).CountChanged += handler;

    public void UnsubscribeCountChangedHandler(string itemId, InventoryModifiedDelegate handler) => Get(itemId).CountChanged -= handler;

    /// <summary>
    /// Creates an unknown item with count 0, so it can be read or subscribed to before the player
    /// owns any. Models stay in the dictionary, which keeps their handlers attached.
    /// </summary>
    InventoryItemModel Get(string itemId) =>
        models.TryGetValue(itemId, out var item) ? item : models[itemId] = new(itemId);

    void Load(string stored)
    {
        try
        {
            // One odd item must not cost the player all others.
            foreach (var item in JObject.Parse(stored)["models"]?.Values().OfType<JObject>() ?? [])
            {
                // Json.NET holds whole numbers as long, hence the range check before the cast. A
                // value of another type, such as the text "5", becomes null and its item is
                // skipped.
                var (id, count) = ((item["itemId"] as JValue)?.Value as string, (item["count"] as JValue)?.Value as long?);
                if (!string.IsNullOrEmpty(id) && count is > 0 and <= int.MaxValue) Get(id).Count = (int)count;
            }
        }
        catch (JsonException e)
        {
            Log.Exception(e);

            // The next change writes over it. Somebody may still be able to read it.
            preferences.Set(InventoryId + DamagedSuffix, stored);
            preferences.Save();
        }
    }

    void Save()
    {
        preferences.Set(InventoryId, JsonConvert.SerializeObject(this));
        preferences.Save();
    }
}

using Engine;

namespace Tiles;

/// <summary>Takes over what the player of an old installation owns: each item once had an entry of its own.</summary>
public sealed class TilesInventoryConverter
{
    const string InventoryVersionKey = "inventory_version";
    const int Version = 1;

    public TilesInventoryConverter(IInventory inventory, Preferences preferences)
    {
        var savedVersion = preferences.Get(InventoryVersionKey, 0);
        if (savedVersion == Version) return;

        // Together with the items, which are written in the same moment: nothing is taken over twice.
        preferences.Set(InventoryVersionKey, Version);
        if (savedVersion == 0)
        {
            foreach (var id in InventoryItemIds.Ids) inventory.Add(id, Math.Max(0, preferences.Get(id, 0)));
        }

        preferences.Save();
    }
}

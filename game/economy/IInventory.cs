namespace Tiles;

/// <summary>What the player owns.</summary>
public interface IInventory
{
    string InventoryId { get; }

    void Add(string itemId, int count);

    /// <summary>Takes nothing and returns false when there is less.</summary>
    bool Remove(string itemId, int count);

    int GetItemCount(string itemName);
    void Clear();
    void SubscribeCountChangedHandler(string itemId, InventoryModifiedDelegate handler);
    void UnsubscribeCountChangedHandler(string itemId, InventoryModifiedDelegate handler);
}

/*
 * Keeps item counts in memory for tests and tells subscribers of changes. Add and Remove go
 * through the indexer, which stores the new count before it calls the handlers with the new and
 * the previous value. An unknown item counts as zero.
 */
namespace Tiles.Tests;

sealed class FakeInventory : IInventory
{
    readonly Dictionary<string, int> counts = [];
    readonly Dictionary<string, InventoryModifiedDelegate> handlers = [];

    public string InventoryId => "test";

    public int this[string itemId]
    {
        get => GetItemCount(itemId);
        set
        {
            var previous = GetItemCount(itemId);
            counts[itemId] = value;
            handlers.GetValueOrDefault(itemId)?.Invoke(value, previous);
        }
    }

    public void Add(string itemId, int count) => this[itemId] += count;

    public bool Remove(string itemId, int count)
    {
        // All or nothing: with too few items the count stays and no handler runs.
        if (this[itemId] < count) return false;
        this[itemId] -= count;
        return true;
    }

    public int GetItemCount(string itemName) => counts.GetValueOrDefault(itemName);

    /// <summary>
    /// Handlers stay subscribed but are not called.
    /// </summary>
    public void Clear() => counts.Clear();

    public void SubscribeCountChangedHandler(string itemId, InventoryModifiedDelegate handler) =>
        handlers[itemId] = handlers.GetValueOrDefault(itemId) + handler;

    public void UnsubscribeCountChangedHandler(string itemId, InventoryModifiedDelegate handler) =>
        handlers[itemId] = (handlers.GetValueOrDefault(itemId) - handler)!;
}

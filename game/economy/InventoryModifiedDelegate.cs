/*
 * Gets an item's new count first, then the old; both are equal after adding 0.
 */
namespace Tiles;

public delegate void InventoryModifiedDelegate(int currentValue, int previousValue);

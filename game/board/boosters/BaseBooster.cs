namespace Tiles;

/// <summary>Takes a booster from the inventory and changes some tiles. Which ones and how is up to each booster.</summary>
public abstract class BaseBooster(string type, IInventory inventory, CoinsHelper coinsHelper, IGameModel gameModel) : IBooster
{
    public string Type => type;
    public string ItemId => type;
    public int Count => inventory.GetItemCount(ItemId);
    public bool CanBeBoughtForCoins => coinsHelper.CanBuyForCoins(type);

    /// <summary>Costs nothing and returns false when there is nothing to change.</summary>
    public bool Use()
    {
        if (Count < 1 || gameModel.Game is not { } game) return false;
        var tiles = ChooseTiles(game);
        if (tiles.Count == 0 || !inventory.Remove(ItemId, 1)) return false;
        foreach (var tile in tiles) Change(tile);
        return true;
    }

    /// <summary>The tiles to change, or none, with the reason in the log.</summary>
    protected abstract IReadOnlyList<Tile> ChooseTiles(IGame game);

    protected abstract void Change(Tile tile);
}

namespace Tiles;

/// <summary>Something the player owns a number of and can use in a game.</summary>
public interface IAbility
{
    string Type { get; }

    /// <summary>Its id in the inventory.</summary>
    string ItemId { get; }

    int Count { get; }
    bool CanBeBoughtForCoins { get; }

    bool Use();
}

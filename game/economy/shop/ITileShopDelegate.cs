namespace Tiles;

/// <summary>The way into the shop.</summary>
public interface ITileShopDelegate
{
    /// <summary>False without a network, which the player is told.</summary>
    bool TryOpenShop();
}

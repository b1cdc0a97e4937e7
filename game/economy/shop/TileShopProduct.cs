using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>Something in the shop or in an offer.</summary>
public sealed record TileShopProduct
{
    /// <summary>Of the catalogue; null for offers.</summary>
    public string? Section { get; init; }

    /// <summary>As it is bought.</summary>
    public required Product IAPProduct { get; init; }

    /// <summary>As the server describes it.</summary>
    public required ShopItem LiveOpsProduct { get; init; }
}

using Halvark;
using Halvark.LiveOpsClient;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>What must be known of a purchase, or of an advert in its place, when it ends. For a purchase that may be after a restart.</summary>
public sealed record StartedPurchase
{
    /// <summary>See <see cref="StoreProduct.PurchaseNumber"/>.</summary>
    public int Number { get; init; }

    public required TileShopProduct Product { get; init; }

    public PurchaseScreenType Screen { get; init; }

    /// <summary>The popup that sells it; null for the shop, and after a restart.</summary>
    [JsonIgnore]
    public Creative? Offer { get; init; }

    public string? OfferConfigRef { get; init; }
}

namespace Tiles;

/// <summary>Where a purchase was started.</summary>
public enum PurchaseScreenType
{
    Shop = 0,
    Offer = 1,
}

namespace Halvark;

/// <summary>A product as the store knows it, and with it a purchase of it.</summary>
/// <param name="Metadata">Null when the store tells no price.</param>
public sealed record StoreProduct(string Id, StoreProductMetadata? Metadata)
{
    public bool AvailableToPurchase { get; init; } = true;

    public string? TransactionId { get; init; }

    /// <summary>Tells the purchases apart that were started on this installation; 0 for one that it does not know.</summary>
    public int PurchaseNumber { get; init; }

    /// <summary>Proves the purchase to the game server. Not for the log.</summary>
    public string? Receipt { get; init; }

    public override string ToString() => $"{Id} {TransactionId}";
}

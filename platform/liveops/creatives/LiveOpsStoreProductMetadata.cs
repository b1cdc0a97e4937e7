namespace Halvark.LiveOpsClient;

/// <summary>A price as the store tells it.</summary>
public sealed record LiveOpsStoreProductMetadata(string LocalizedPriceString, decimal LocalizedPrice, string IsoCurrencyCode);

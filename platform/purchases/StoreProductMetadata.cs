/*
 * Holds a store price; InApps3 reports revenue from it, with a null currency code sent as empty
 * text.
 */
namespace Halvark;

public sealed record StoreProductMetadata(decimal LocalizedPrice, string? IsoCurrencyCode);

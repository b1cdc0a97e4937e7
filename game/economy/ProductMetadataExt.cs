using System.Globalization;
using Halvark;

namespace Tiles;

/// <summary>Prices as the player reads them.</summary>
public static class ProductMetadataExt
{
    /// <summary>In steps of 5; 0 when a price is missing.</summary>
    public static int GetPriceCutPercent(float currentPrice, float oldPrice) =>
        currentPrice > 0 && oldPrice > 0 ? (int)MathF.Round((1 - currentPrice / oldPrice) * 100 / 5) * 5 : 0;

    public static string GetLocalizedPriceWithIsoCode(this StoreProductMetadata metadata)
    {
        var code = metadata.GetLocalizedIsoCode();
        var price = metadata.LocalizedPrice.ToString("F2", CultureInfo.CurrentCulture);
        return code == metadata.IsoCurrencyCode ? $"{code} {price}" : code + price;
    }

    /// <summary>The sign of the currency, or its code where it has no sign that all know.</summary>
    public static string GetLocalizedIsoCode(this StoreProductMetadata metadata) => metadata.IsoCurrencyCode switch
    {
        "JPY" => "¥",
        "USD" => "$",
        "KRW" => "₩",
        "EUR" => "€",
        "GBP" => "£",
        "INR" => "₹",
        "BRL" => "R$",
        var code => code ?? "",
    };
}

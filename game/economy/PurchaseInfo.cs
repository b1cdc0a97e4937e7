using System.Globalization;
using Halvark;

namespace Tiles;

/// <summary>How a purchase of this session ended.</summary>
/// <param name="PurchaseFailureReason">Null for a success.</param>
public sealed record PurchaseInfo(string? StoreProductId, PurchaseFailureReason? PurchaseFailureReason, string? Receipt, DateTime Time, string? PurchaseId)
{
    public string ToShortString() => string.Join(
        '\n',
        $"StoreProductId: {OrNull(StoreProductId)}",
        $"PurchaseStatusCode: {PurchaseFailureReason?.ToString() ?? "Ok"}",
        $"Time: {Time.ToString(CultureInfo.CurrentCulture)}",
        $"PurchaseId: {OrNull(PurchaseId)}");

    /// <summary>With the receipt: for the testers' screen, not for the log.</summary>
    public override string ToString() => $"{ToShortString()}\nReceipt: {OrNull(Receipt).Replace("{", "").Replace("}", "")}";

    static string OrNull(string? text) => string.IsNullOrEmpty(text) ? "null" : text;
}

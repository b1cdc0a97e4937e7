/*
 * Works out how much a reward gives when a sale raises its amount. Describe puts percentage and
 * rounding of a sale into a reward's metadata, and GetRewardQuantity reads them back when the
 * reward is given. GetSaleQuantity takes them straight from the sale; both round through
 * GetRoundedValue and so agree.
 */
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>How much of something a sale gives.</summary>
public static class SaleRewardsConverter
{
    const string KeyPercents = "percents";
    const string KeyRoundingType = "items_rounding_type";

    /// <summary>
    /// The percentage is of the whole, not an extra: 150 percent of 10 gives 15. Below 1 the
    /// quantity stays as it is.
    /// </summary>
    public static int GetRewardQuantity(UserReward reward)
    {
        var quantity = ToInt(reward.Reward?.Quantity ?? 0);
        var percents = reward.GetFromMetadata<int>(KeyPercents);
        return percents < 1 ? quantity : GetRoundedValue(percents / 100.0 * quantity, reward.GetFromMetadata<RoundingType>(KeyRoundingType));
    }

    /// <summary>What a reward must know of the sale that it comes from; null outside of any.</summary>
    public static Dictionary<string, object?>? Describe(ShopItem item) => item is { SaleType: SaleType.MoreValue, Sale: { } sale }
        ? new() { [KeyPercents] = sale.Percents, [KeyRoundingType] = sale.RoundingType }
        : null;

    public static int GetSaleQuantity(ShopItemSaleData sale, long amount) => GetRoundedValue(sale.Percents / 100.0 * amount, sale.RoundingType);

    /// <summary>
    /// For 12.5, RoundDown gives 12, MathRound and RoundUp give 13; another type leaves the
    /// fraction to the cast, which gives 12.
    /// </summary>
    public static int GetRoundedValue(double value, RoundingType type) => ToInt(type switch
    {
        RoundingType.RoundDown => Math.Floor(value),
        RoundingType.MathRound => Math.Round(value, MidpointRounding.AwayFromZero),
        RoundingType.RoundUp => Math.Ceiling(value),
        _ => value,
    });

    /// <summary>
    /// Clamped before the cast, so that a negative value becomes 0 and a huge one int.MaxValue.
    /// </summary>
    static int ToInt(double value) => (int)Math.Clamp(value, 0, int.MaxValue);
}

/*
 * Carries a booster type as a string, empty unless it is set.
 */
namespace Tiles;

public sealed class PurchaseBoosterIntent
{
    public string BoosterType { get; init; } = "";
}

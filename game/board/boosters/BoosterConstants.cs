namespace Tiles;

/// <summary>The ids of the boosters, under which they also lie in the inventory and in the price list.</summary>
public static class BoosterConstants
{
    public const string BoosterTransform = "booster_transform";
    public const string BoosterDestruction = "booster_destruction";

    public static readonly IReadOnlyList<string> Boosters = [BoosterTransform, BoosterDestruction];
}

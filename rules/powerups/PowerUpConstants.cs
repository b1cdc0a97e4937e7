/*
 * Translates between the enum of power-ups and their string ids, and derives two longer names from
 * an id. The two switches mirror each other and throw on an unknown value, so a new power-up needs
 * an arm in both as well as an entry in the list.
 */
namespace Tiles;

/// <summary>The ids of the power-ups, under which they also lie in the inventory and in the price list.</summary>
public static class PowerUpConstants
{
    public const string PowerUpUndo = "powerup_undo";
    public const string PowerUpMagicMatch = "powerup_magicmatch";
    public const string PowerUpShuffle = "powerup_shuffle";

    public static readonly IReadOnlyList<string> PowerUps = [PowerUpMagicMatch, PowerUpShuffle, PowerUpUndo];

    public static string GetStringValue(PowerUpTypes powerUpType) => powerUpType switch
    {
        PowerUpTypes.Undo => PowerUpUndo,
        PowerUpTypes.MagicMatch => PowerUpMagicMatch,
        PowerUpTypes.Shuffle => PowerUpShuffle,
        _ => throw new ArgumentOutOfRangeException(nameof(powerUpType), powerUpType, null),
    };

    public static PowerUpTypes GetEnumValue(string powerUpType) => powerUpType switch
    {
        PowerUpUndo => PowerUpTypes.Undo,
        PowerUpMagicMatch => PowerUpTypes.MagicMatch,
        PowerUpShuffle => PowerUpTypes.Shuffle,
        _ => throw new ArgumentOutOfRangeException(nameof(powerUpType), powerUpType, null),
    };

    /// <summary>
    /// "powerup_undo" gives "out_of_powerup_undo"; the id is not checked against the list.
    /// </summary>
    public static string GetOutOfPowerUpsScreenName(string powerUpType) => $"out_of_{powerUpType}";

    /// <summary>
    /// "powerup_undo" gives "powerup_undo_coin_purchase" when bought by coins, else
    /// "powerup_undo_watch_ad".
    /// </summary>
    public static string GetPowerUpButtonStateArgumentValue(string powerUpType, bool isPurchasedByCoins) =>
        powerUpType + (isPurchasedByCoins ? "_coin_purchase" : "_watch_ad");
}

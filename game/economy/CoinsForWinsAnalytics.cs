/*
 * Builds the payloads for the events of the coins-for-wins screen and passes them to
 * TileGameAnalytics. It keeps no state, so its methods may be called in any order.
 */
namespace Tiles;

/// <summary>Logs the screen that pays for wins.</summary>
static class CoinsForWinsAnalytics
{
    public static void LogScreenShown(string screenName, string sourceScreenName, bool isAdReady)
    {
        // Stays empty, not null, for a screen other than the timer variant; there alone isAdReady
        // has an effect.
        var payload = new Dictionary<string, object?>();
        if (screenName == TileGameScreenNames.CoinsForWinsScreenTimer) payload["ad_available"] = isAdReady ? "Yes" : "No";
        TileGameAnalytics.LogScreenShown(screenName, null, null, sourceScreenName, payload);
    }

    /// <param name="timeValue">Seconds of the countdown, and of them those that were left.</param>
    public static void LogScreenInteraction(string screenName, string buttonTapped, string sourceScreenName, int? timeValue = null, int? timeRemaining = null)
    {
        var payload = new Dictionary<string, object?> { ["source"] = sourceScreenName };
        // A key is added only when its value is given: 0 seconds is still logged, while null
        // leaves the key out.
        if (timeValue is { } time) payload["time"] = AnalyticsText.Of(time);
        if (timeRemaining is { } remaining) payload["time_remaining"] = AnalyticsText.Of(remaining);
        TileGameAnalytics.LogScreenInteraction(screenName, buttonTapped, payload);
    }

    /// <summary>
    /// The amount is not worked out here from base and multiplier, so the caller has to pass three
    /// numbers that agree.
    /// </summary>
    public static void LogCurrencyTransaction(string screenName, int coinsAmount, int levelNumber, int currencyBalance, int baseCoinsAmount, int multiplier) =>
        TileGameAnalytics.LogCurrencyTransaction(screenName, coinsAmount, "coins_for_wins", levelNumber, null, currencyBalance, null, payload: new()
        {
            ["coins_for_wins_base"] = AnalyticsText.Of(baseCoinsAmount),
            ["coins_for_wins_multiplier"] = AnalyticsText.Of(multiplier),
        });
}

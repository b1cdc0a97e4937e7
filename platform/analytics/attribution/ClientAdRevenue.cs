using System.Globalization;
using Engine;

namespace Halvark;

/// <summary>Adds up what advertisements earn over the life of an installation, and tells the partner services when it passes a threshold.</summary>
sealed class ClientAdRevenue
{
    const string RemainderKey = "KVQ_AppsFlyer_RevenueReminder";
    const string CumulativeKey = "KVQ_AppsFlyer_CumulativeRevenue";
    const string ReachedCountKey = "KVQ_AppsFlyer_ReachedThresholdsCount";
    const string ThresholdsKey = "KVQ_AppsFlyer_SavedRevenueThresholds";
    const string GoalReachedKey = "KVQ_AppsFlyer_CustomClientRevenueThresholdReached";

    /// <summary>Services take five decimal places.</summary>
    const decimal Precision = 100000;

    static readonly decimal[] DefaultThresholds = [0.05m, 0.02m];

    static decimal CumulativeRevenue => Stored(CumulativeKey);

    /// <summary>The partners want to know only of an installation's first hours.</summary>
    static bool TimeframeEnded =>
        (App.Current.Clock.GetUtcNow().UtcDateTime - SDK.Stats.InstallDate).TotalHours
        > SDK.RemoteConfig.GetFloatWithExplicitDefaultValue("appsflyer_client_ad_revenue_timeframe", 24);

    public void Add(AdRevenueData data)
    {
        Report(data.Revenue);
        CheckThresholds(data);
        CheckGoal();
    }

    /// <summary>What is too little to be reported is carried over to the next time.</summary>
    static void Report(decimal revenue)
    {
        var total = revenue + Stored(RemainderKey);
        var reported = decimal.Floor(total * Precision) / Precision;
        PreferencesEx.SetDecimal(RemainderKey, total - reported);
        PreferencesEx.SetDecimal(CumulativeKey, CumulativeRevenue + reported);
        Send("client_ad_revenue", "revenue", reported);
    }

    /// <summary>At most one at a time. The list that the first one was taken from holds for all later ones.</summary>
    static void CheckThresholds(AdRevenueData data)
    {
        var saved = PreferencesEx.GetObject<decimal[]>(ThresholdsKey);
        var thresholds = saved ?? SDK.RemoteConfig.Get<decimal[]>("ccrtcumulative_thresholds") ?? DefaultThresholds;
        if (thresholds.Length == 0) return;

        var reached = App.Current.Preferences.Get(ReachedCountKey, 0);
        var next = Enumerable.Range(0, reached + 1).Sum(Step);
        if (CumulativeRevenue < next) return;

        App.Current.Preferences.Set(ReachedCountKey, reached + 1);
        FirebaseAnalyticsTracker.Shared.SendCcrtCumulativeEvent(data, Step(reached));
        Send("ccrtcumulative", "threshold", Step(reached));
        if (saved == null) PreferencesEx.SetObject(ThresholdsKey, thresholds);

        decimal Step(int index) => thresholds[Math.Min(index, thresholds.Length - 1)];
    }

    static void CheckGoal()
    {
        var goal = (decimal)SDK.RemoteConfig.GetFloatWithExplicitDefaultValue("appsflyer_client_ad_revenue_threshold", 50);
        if (PreferencesEx.GetBool(GoalReachedKey) || CumulativeRevenue < goal) return;
        PreferencesEx.SetBool(GoalReachedKey, true);
        if (!TimeframeEnded) SDK.Analytics.LogEvent("CustomClientRevenueThresholdReached", Payload());
        SDK.Analytics.LogEvent("CCRTNoTimeframe", Payload());

        static Dictionary<string, object?> Payload() => new() { ["cumulative_revenue"] = (double)CumulativeRevenue };
    }

    /// <summary>A damaged value counts as none.</summary>
    static decimal Stored(string key) =>
        decimal.TryParse(App.Current.Preferences.Get(key, ""), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0;

    static void Send(string eventName, string adjustKey, decimal amount)
    {
        if (TimeframeEnded) return;
        var text = amount.ToString("0.00000", CultureInfo.InvariantCulture);
        SDK.AppsFlyer.SendEvent(eventName, new Dictionary<string, string> { ["af_currency"] = "USD", ["af_revenue"] = text });
        SDK.Adjust.SendEvent(eventName, new Dictionary<string, string> { [adjustKey] = text });
    }
}

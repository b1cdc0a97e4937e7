/*
 * Gathers two figures in the preferences, the games ended and the revenues of the first
 * interstitials, and logs one event when both meet the remote settings. Games come in through
 * ProcessEvent, which hands every event on unchanged, and revenues through AddRevenue. Only the
 * end of a game runs the check, so revenue that completes the condition waits for the next game.
 * IsDue also needs the mark that Init sets at the first startup.
 */
using Engine;
using Halvark.Configs;

namespace Halvark;

/// <summary>Logs "GC_pro" once, for a player who has played many games and whose first interstitials earned well.</summary>
sealed class GcProEvent : IAnalyticsEventProcessor
{
    public const string Name = "GC_pro";

    const int MaxRevenues = 100;
    const string GamesKey = "KVQ_AppsFlyer_CompletedGamesCount";
    const string RevenuesKey = "KVQ_AppsFlyer_CpmValues";
    const string LoggedKey = "KVQ_AppsFlyer_GcProEventLogged";
    const string FreshUserKey = "KVQ_AppsFlyer_IsFreshUserFireGcProEvent";

    readonly RemoteConfigConfigProvider<GcProEventConfig[]> settings = new("appsflyer_gc_pro_events");

    /// <summary>Of the first interstitials, in US dollars.</summary>
    static List<double> Revenues => PreferencesEx.GetObject<List<double>>(RevenuesKey) ?? [];

    /// <summary>Installations that are older than this event never log it: nobody has counted for them.</summary>
    public void Init()
    {
        if (SDK.Stats.FirstStartup) PreferencesEx.SetBool(FreshUserKey, true);
    }

    public Event ProcessEvent(Event e)
    {
        if (e.Name == AnalyticEvents.GameEnded && !SDK.AppsFlyer.DisablePlatformGcProEvent) CountGame();
        return e;
    }

    public void AddRevenue(string adFormat, double revenue)
    {
        // Once 100 values are stored, later ones are dropped, so the list keeps the first in their
        // order.
        if (SDK.AppsFlyer.DisablePlatformGcProEvent || adFormat != "interstitial" || Revenues is not { Count: < MaxRevenues } revenues) return;
        revenues.Add(revenue);
        PreferencesEx.SetObject(RevenuesKey, revenues);
    }

    void CountGame()
    {
        var games = App.Current.Preferences.Get(GamesKey, 0) + 1;
        App.Current.Preferences.Set(GamesKey, games);
        if (!IsDue(games)) return;
        // Stored before logging, so a failure in LogEvent does not lead to a second attempt.
        PreferencesEx.SetBool(LoggedKey, true);
        SDK.Analytics.LogEvent(Name);
    }

    /// <summary>
    /// Only the first entry of the settings counts, and a count of zero is refused because Average
    /// throws on an empty list. Revenues of 0.01, 0.02 and 0.03 average 0.02, which makes a CPM of
    /// 20.
    /// </summary>
    bool IsDue(int games) =>
        settings.Config is [{ InterstitialCount: > 0 } wanted, ..] && !PreferencesEx.GetBool(LoggedKey) && PreferencesEx.GetBool(FreshUserKey)
        && games >= wanted.Games
        && Revenues is var revenues && revenues.Count >= wanted.InterstitialCount
        && revenues.Take(wanted.InterstitialCount).Average() * 1000 >= wanted.InterstitialAvgCpm;
}

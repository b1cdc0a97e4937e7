/*
 * Keeps the built-in checks and those of the game in one ordered table, under the names by which
 * analytics gets their results. Allow first settles the bypass, missing settings and unknown
 * placements, then runs the whole table and sends one Ad_Check event. InterstitialWillBeShown and
 * WasShown pass on what happened to FrequencyRules, which the next Allow consults. The number of
 * checks lies in the preferences, so the rules for newcomers carry on from run to run.
 */
using System.Globalization;
using Engine;
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>
/// Decides whether an interstitial may be shown now. All rules are asked each time, so that analytics can tell which of them
/// would have said no.
/// </summary>
sealed class InterstitialRules
{
    const string BypassKey = "KVQ_AdManager_RulesBypassEnabled";
    /// <summary>
    /// The count is stored under this text; with another one it would begin at 0 again and old
    /// players would count as newcomers.
    /// </summary>
    const string CheckCountKey = "KVQ_AdConfig_NewcomersIntertstitialCount";

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads");
    readonly AdManager adManager;
    readonly Random random = App.Current.Random;
    readonly OrderedDictionary<string, Func<AdOpportunity, bool>> restrictions = [];
    readonly FrequencyRules frequency;

    public InterstitialRules(AdManager adManager)
    {
        this.adManager = adManager;
        frequency = new(adManager);
        restrictions["newcomers_result"] = CheckNewcomers;
        // The settings are looked up at each check, not here, so a later change of them takes
        // effect.
        restrictions["frequency_result"] = opportunity => frequency.Check(SectionsOf(opportunity)?.FrequencyRestrictions);
        restrictions["probability_result"] = CheckProbability;
        restrictions["interstitial_cpm_result"] = CheckInterstitialCpm;
        restrictions["newcomers_cpm_result"] = CheckNewcomersCpm;
    }

    /// <summary>For testers: every check passes.</summary>
    public static bool BypassEnabled
    {
        get => PreferencesEx.GetBool(BypassKey);
        set => PreferencesEx.SetBool(BypassKey, value);
    }

    /// <summary>How often the rules were asked, over the life of the installation.</summary>
    static int CheckCount
    {
        get => App.Current.Preferences.Get(CheckCountKey, 0);
        set => App.Current.Preferences.Set(CheckCountKey, value);
    }

    Dictionary<string, PlacementConfig?>? PlacementConfigs => adManager.Config?.Placements;

    /// <summary>A rule of the game. Its result is told to analytics under the key.</summary>
    public void Register(string analyticsKey, Func<string, bool> isAllowed) => restrictions[analyticsKey] = opportunity => isAllowed(opportunity.Placement);

    /// <summary>
    /// The built-in checks lie in the same table: a key such as "probability_result" would remove
    /// that check, and Register would replace it.
    /// </summary>
    public void Unregister(string analyticsKey) => restrictions.Remove(analyticsKey);

    public bool Allow(AdOpportunity opportunity)
    {
        var placement = opportunity.Placement;
        logger.Info?.Log($"Checking restriction rules for placement \"{placement}\"");
        // Leaves before CheckCount rises, so a tester's calls do not use up the checks that
        // newcomers are held back for.
        if (BypassEnabled || placement == Placements.AlwaysShow)
        {
            logger.Info?.Log(BypassEnabled ? "Restriction rules disabled -> True" : "Debug always show placement -> True");
            adManager.Proxy.Analytics.SendAdEvent("Ad_Check", new() { ["debug_always_pass"] = true });
            return true;
        }

        // Without placements there is nothing to judge by, and all are allowed. Neither this exit
        // nor the next one counts the check or sends Ad_Check.
        if (PlacementConfigs == null)
        {
            logger.Info?.Log("Config.Placements is null -> True");
            return true;
        }

        if (!PlacementConfigs.ContainsKey(placement))
        {
            logger.Warning?.Log($"No configuration for placement \"{placement}\" -> False");
            return false;
        }

        // Must come before the loop: CheckNewcomers and CheckNewcomersCpm expect the present check
        // to be counted, so the first one sees 1.
        CheckCount++;
        var payload = new Dictionary<string, object?>();
        var isAllowed = true;
        foreach (var (key, check) in restrictions)
        {
            var passes = check(opportunity);
            payload[key] = passes;
            // One refusal is final, but the loop goes on so that the payload holds the result of
            // each rule.
            isAllowed &= passes;
        }

        // Written after the loop, so a rule registered under one of these keys cannot replace the
        // value.
        payload["placement"] = placement;
        payload["placement_id"] = placement;
        // The invariant culture keeps / and : as they are; otherwise they would turn into the
        // separators of the current culture.
        payload["date_time"] = App.Current.Clock.GetUtcNow().ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);
        payload["show_ad"] = isAllowed;
        payload["funnel_id"] = opportunity.AdUnit?.FunnelId;
        payload["ad_opportunity_id"] = opportunity.Id;
        payload["count"] = adManager.Stats.Runtime(AdFormat.Interstitial).OpportunityCount;
        payload["ad_unit_loaded"] = opportunity.AdUnit?.IsLoaded ?? false;
        adManager.Proxy.Analytics.SendAdEvent("Ad_Check", payload);
        logger.Info?.Log($"Final rules result for placement \"{placement}\" -> {isAllowed}");
        return isAllowed;
    }

    public void InterstitialWillBeShown(string placement)
    {
        // Placements that the settings do not name leave the count and the custom counters alone.
        if (PlacementConfigs?.ContainsKey(placement) == true) frequency.InterstitialWillBeShown();
    }

    public void WasShown(AdFormat format, string placement, string? networkName)
    {
        if (PlacementConfigs is not { } placements) return;
        // A rewarded video is noted under any placement, an interstitial only under one the
        // settings name. All placement settings go along because a video may restart counters in
        // any of their rules.
        if (format == AdFormat.RewardedVideo) frequency.RewardedVideoShown(placement, networkName, placements.Values);
        else if (placements.ContainsKey(placement)) frequency.InterstitialShown(placement, networkName);
    }

    PlacementConfig.RestrictionSections? SectionsOf(AdOpportunity opportunity) => PlacementConfigs?.GetValueOrDefault(opportunity.Placement)?.Restrictions;

    bool CheckNewcomers(AdOpportunity opportunity)
    {
        if (SectionsOf(opportunity)?.NewcomersRestrictions is not { } rule) return true;
        // With FirstSessionOnly the rule is lifted as soon as this is no longer the first startup.
        if (rule.FirstSessionOnly && !adManager.Proxy.AppInfo.FirstStartup) return true;

        // Counts checks, not adverts seen. With BlockFirstImpressions at 2, checks 1 and 2 are
        // refused and the third passes.
        var isPastCount = CheckCount > rule.BlockFirstImpressions;
        logger.Info?.Log($"Newcomers count rule: {CheckCount} > {rule.BlockFirstImpressions} -> {isPastCount}");
        if (!isPastCount) return false;

        var seconds = adManager.Proxy.AppInfo.LifetimeSessionLength(rule.TimeCountsInBackground);
        var isPastTime = seconds > rule.BlockFirstSeconds;
        logger.Info?.Log($"Newcomers time rule: {seconds} > {rule.BlockFirstSeconds} -> {isPastTime}");
        // The count, the time and the counter must all be past their limits.
        return isPastTime && CheckNewcomersCounter(rule);
    }

    /// <summary>
    /// A missing key, an unknown counter or a value that is not an int lets the player pass, so a
    /// mistake in the settings does not block for good.
    /// </summary>
    bool CheckNewcomersCounter(NewcomersRestriction rule)
    {
        if (string.IsNullOrEmpty(rule.CustomCounterKey)) return true;
        var name = $"Newcomers custom counter rule \"{rule.CustomCounterKey}\"";
        if (!adManager.CustomCounters.TryGetCustomCounter(rule.CustomCounterKey, out var counter))
        {
            logger.Warning?.Log($"{name}: No counter exists with such name -> True");
            return true;
        }

        if (counter.CurrentValue is not int count)
        {
            logger.Warning?.Log($"{name}: Current value type {counter.CurrentValue?.GetType().FullName ?? "Null"} instead of integer -> True");
            return true;
        }

        // Compares the value itself, not its growth since the snapshot as FrequencyRules does.
        // With a limit of 5, 5 is refused and 6 passes.
        var passes = count > rule.BlockCustomCounter;
        logger.Info?.Log($"{name}: {count} > {rule.BlockCustomCounter} -> {passes}");
        return passes;
    }

    bool CheckProbability(AdOpportunity opportunity)
    {
        var probability = PlacementConfigs?.GetValueOrDefault(opportunity.Placement)?.InterstitialProbability ?? 0;
        var drawn = random.NextDouble();
        // NextDouble is at least 0 and below 1, so a probability of 1 always passes and 0.25
        // passes about one time in four. A missing placement counts as 0, which only a draw of
        // exactly 0 passes.
        var passes = drawn <= probability;
        logger.Info?.Log($"Checking probability: random = {drawn}, probability = {probability} -> {passes}");
        return passes;
    }

    bool CheckInterstitialCpm(AdOpportunity opportunity)
    {
        // Without a unit or its AdInfo there is no price to compare, and the check passes.
        if (opportunity.AdUnit is not { AdInfo.Cpm: var cpm } || SectionsOf(opportunity)?.ImpressionRestrictions is not { } rule) return true;
        var passes = cpm >= rule.MinCpmValue;
        logger.Info?.Log($"Checking interstitial revenue: min cpm = {rule.MinCpmValue}, actual cpm = {cpm} -> {passes}");
        return passes;
    }

    bool CheckNewcomersCpm(AdOpportunity opportunity)
    {
        if (opportunity.AdUnit is not { AdInfo.Cpm: var cpm } || adManager.Config?.NewcomersCpmRestriction is not { } rule) return true;
        // This check is already counted, so 1 is taken off: the first check asks for the floor at
        // 0, the second at 1.
        var floor = rule.FloorAt(CheckCount - 1);
        var passes = cpm >= floor;
        logger.Info?.Log($"Checking newcomers cpm restriction: min cpm = {floor}, actual cpm = {cpm} -> {passes}");
        return passes;
    }
}

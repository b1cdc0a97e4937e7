/*
 * Judges frequency restrictions by what was shown during this run. Check joins the groups, each
 * group joins its rules, and a rule looks either at the seconds since earlier adverts or at the
 * growth of a custom counter. The other public methods feed this state, so each advert has to be
 * reported to them for the pauses to hold.
 */
using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>Sees to the pauses between interstitials. What it remembers ends with the run.</summary>
sealed class FrequencyRules(AdManager adManager)
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads");

    /// <summary>When each placement showed an advert last.</summary>
    readonly Dictionary<string, DateTimeWithPause> interstitialTimes = [], rewardedTimes = [];

    /// <summary>
    /// Rises when an interstitial is announced, not when it is seen; the time and the network are
    /// noted later, in InterstitialShown.
    /// </summary>
    int interstitialCount;
    string? lastNetwork;

    public bool Check(FrequencyRestrictions? restrictions) => restrictions == null || Join(restrictions.Operator, restrictions.Groups, CheckGroup);

    public void InterstitialWillBeShown()
    {
        interstitialCount++;
        adManager.CustomCounters.ResetCustomCounters();
    }

    public void InterstitialShown(string placement, string? networkName)
    {
        interstitialTimes[placement] = DateTimeWithPause.Now(adManager.Proxy);
        lastNetwork = networkName;
    }

    public void RewardedVideoShown(string placement, string? networkName, IEnumerable<PlacementConfig?> configs)
    {
        rewardedTimes[placement] = DateTimeWithPause.Now(adManager.Proxy);
        lastNetwork = networkName;
        // Goes through the rules of all given placements, not just the one shown, since counters
        // are shared by name. Null is accepted at each level of the settings.
        var rules = configs
            .SelectMany(config => config?.Restrictions?.FrequencyRestrictions?.Groups ?? [])
            .SelectMany(group => group?.Rules ?? []);
        foreach (var rule in rules)
        {
            if (rule is { Type: FrequencyRule.Custom, ResetTimerAfterRewardedVideo: true }) adManager.CustomCounters.UpdateCustomCounter(rule.Key);
        }
    }

    bool CheckGroup(FrequencyRestrictions.RuleGroup? group)
    {
        var passes = group == null || Join(group.Operator, group.Rules, CheckRule);
        logger.Info?.Log($"Group \"{group?.Operator}\" -> {passes}");
        return passes;
    }

    /// <summary>
    /// A rule that is missing or of an unknown type passes. In an "or" group, one such rule
    /// therefore lets the whole group through.
    /// </summary>
    bool CheckRule(FrequencyRule? rule) => rule?.Type switch
    {
        FrequencyRule.TimeBased => CheckTime(rule),
        FrequencyRule.Custom => CheckCounter(rule),
        _ => true,
    };

    bool CheckTime(FrequencyRule rule)
    {
        var now = DateTimeWithPause.Now(adManager.Proxy);
        // The latest matching advert decides. With adverts 200 and 40 seconds ago and a cooldown
        // of 60, 40 > 60 fails. When none matches, infinity stands in and exceeds any finite
        // cooldown.
        var seconds = Times(rule.MinTimePlacements).Select(time => time.SecondsUntil(now, rule.TimerCountsInBackground)).DefaultIfEmpty(float.PositiveInfinity).Min();
        var cooldown = rule.CooldownAfter(interstitialCount, lastNetwork);
        var passes = seconds > cooldown;
        logger.Info?.Log($"Checking time based rule [{string.Join(',', rule.MinTimePlacements)}]: {seconds} > {cooldown} ({lastNetwork ?? "none"}) -> {passes}");
        return passes;
    }

    IEnumerable<DateTimeWithPause> Times(IReadOnlyList<string> placements)
    {
        // "any" matches both formats, "any_int" interstitials and "any_rv" rewarded videos; a
        // plain placement name is looked for in both.
        var all = placements.Contains("any");
        return interstitialTimes.Where(time => all || placements.Contains("any_int") || placements.Contains(time.Key))
            .Concat(rewardedTimes.Where(time => all || placements.Contains("any_rv") || placements.Contains(time.Key)))
            .Select(time => time.Value);
    }

    bool CheckCounter(FrequencyRule rule)
    {
        var name = $"Checking custom counter rule \"{rule.Key}\"";
        if (!adManager.CustomCounters.TryGetCustomCounter(rule.Key, out var counter))
        {
            logger.Warning?.Log($"{name}: No counter exists with such name -> True");
            return true;
        }

        // Only two ints can be compared. A float or a missing value lets the rule pass with a
        // warning, so a wrong type does not stop the adverts.
        if (counter is not { CurrentValue: int current, CachedValue: int cached })
        {
            var (which, value) = counter.CurrentValue is int ? ("Cached", counter.CachedValue) : ("Current", counter.CurrentValue);
            logger.Warning?.Log($"{name}: {which} value type {value?.GetType().FullName ?? "Null"} instead of integer -> True");
            return true;
        }

        // With a snapshot of 10 and a minimum of 3, a value of 12 fails and 13 passes: the limit
        // itself is enough, unlike in CheckTime.
        var passes = current - cached >= rule.MinCountBetweenInterstitials;
        logger.Info?.Log($"{name}: {current} - {cached} >= {rule.MinCountBetweenInterstitials} -> {passes}");
        return passes;
    }

    /// <summary>Asks all, though the result may be clear before. An unknown operator allows nothing; a missing list, everything.</summary>
    static bool Join<T>(string? joinedBy, IReadOnlyList<T>? items, Func<T, bool> check)
    {
        if (items == null) return true;
        // ToArray makes every check run and log; All or Any on the bare query would stop early. An
        // empty list passes with "and" and fails with "or".
        var results = items.Select(check).ToArray();
        return joinedBy switch
        {
            "and" => results.All(passes => passes),
            "or" => results.Any(passes => passes),
            _ => false,
        };
    }
}

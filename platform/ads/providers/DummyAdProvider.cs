/*
 * Plays an advert network without a network: its events are raised when a test asks for them.
 * Request only notes the unit, DebugLoad or DebugFailToLoad then gives the answer, and Show plays
 * back the advert that DebugLoad stored. One Script for each format keeps the unit, the stored
 * adverts and the flags for the next show.
 */
using Engine;

namespace Halvark.Ads;

/// <summary>Has no adverts of its own: tests tell it what becomes of each request and show.</summary>
public sealed class DummyAdProvider(string name = "dummy") : AdProvider
{
    readonly Dictionary<AdFormat, Script> scripts = new()
    {
        [AdFormat.Interstitial] = new("dummy_interstitial", "interstitial_creative"),
        [AdFormat.RewardedVideo] = new("dummy_rewarded", "rewarded_creative"),
    };

    readonly HashSet<string> expiredAdUnits = [];

    public override string Name => name;

    /// <summary>How long an advert stays on the screen.</summary>
    public TimeSpan TestAdDuration { get; set; } = TimeSpan.FromMilliseconds(1);

    /// <param name="adUnitId">Null: the one that was requested last.</param>
    public void DebugLoad(AdFormat format, string? adUnitId = null, AdInfo? adInfo = null)
    {
        var script = scripts[format];
        var id = adUnitId ?? script.AdUnitId;
        // The id replaces the one in a given adInfo, because Show looks the advert up by the unit
        // it is asked for.
        var ad = (adInfo ?? new(id) { CreativeId = script.Creative, NetworkName = "dummy_network" }) with { AdUnitId = id };
        script.Loaded[id] = ad;
        EventsOf(format).Loaded?.SafeInvoke(ad);
    }

    public void DebugFailToLoad(AdFormat format, string? adUnitId = null) =>
        EventsOf(format).FailedToLoad?.SafeInvoke(new(adUnitId ?? scripts[format].AdUnitId, "FAILED"));

    /// <summary>The next show fails.</summary>
    public void DebugFailedToDisplay(AdFormat format) => scripts[format].FailsToDisplay = true;

    /// <summary>The next advert is clicked.</summary>
    public void DebugInvokeClickedDuringShow(AdFormat format) => scripts[format].IsClicked = true;

    public void DebugExpireAdUnit(string adUnitId) => expiredAdUnits.Add(adUnitId);

    public override void Request(AdFormat format, string adUnitId, float cpmFloor, IAdUnitSettings settings) => scripts[format].AdUnitId = adUnitId;

    /// <summary>The reward is always earned.</summary>
    public override async Task<bool> Show(AdFormat format, string adUnitId)
    {
        var (events, script) = (EventsOf(format), scripts[format]);
        if (script.FailsToDisplay)
        {
            // Cleared at once, so that one call of DebugFailedToDisplay fails one show.
            script.FailsToDisplay = false;
            events.FailedToDisplay?.SafeInvoke(new(adUnitId, "FAILED"));
        }
        else
        {
            // Throws for a unit that DebugLoad has not stored. The entry stays, so the unit can be
            // shown again without another load.
            var ad = script.Loaded[adUnitId];
            events.Shown?.SafeInvoke(ad);
            if (script.IsClicked) events.Clicked?.SafeInvoke(ad);
            events.Hidden?.SafeInvoke(ad);
        }

        // A failed show uses up the click too, so it is not carried over to the next one.
        script.IsClicked = false;
        if (TestAdDuration > TimeSpan.Zero) await Wait.Seconds(TestAdDuration.TotalSeconds);
        return true;
    }

    /// <summary>
    /// Remove answers and forgets: an expired unit is reported once, until DebugExpireAdUnit names
    /// it again.
    /// </summary>
    public override bool HasExpired(AdFormat format, string adUnitId) => expiredAdUnits.Remove(adUnitId);

    sealed class Script(string adUnitId, string creative)
    {
        public string AdUnitId { get; set; } = adUnitId;

        public string Creative => creative;

        public Dictionary<string, AdInfo> Loaded { get; } = [];

        public bool FailsToDisplay { get; set; }

        public bool IsClicked { get; set; }
    }
}

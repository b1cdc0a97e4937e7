using Engine;

namespace Halvark.Ads;

/// <summary>The place of the game that a tester tries out. It is kept after the run.</summary>
sealed class PlacementChoice(AdManager adManager, AdFormat format)
{
    readonly string key = $"KVQ_DebugScreen_{(format == AdFormat.Interstitial ? "Interstitial" : "RewardedVideo")}Placement";

    /// <summary>One that is gone gives way to the first.</summary>
    public string Selected => App.Current.Preferences.Get(key, "") is { } stored && All.Contains(stored) ? stored : All[0];

    string[] All => [Placements.AlwaysShow, .. adManager.Config?.Placements?.Keys.Where(_ => format == AdFormat.Interstitial) ?? []];

    public void Next() => App.Current.Preferences.Set(key, All[(Array.IndexOf(All, Selected) + 1) % All.Length]);
}

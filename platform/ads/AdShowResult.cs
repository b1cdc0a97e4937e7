namespace Halvark.Ads;

/// <summary>What came of a request.</summary>
/// <param name="Ads">Two after a pair of interstitials. It grows while they are shown.</param>
/// <param name="Task">Ends when the player is back in the game. True: the interstitial is over, or the reward is earned.</param>
public readonly record struct AdShowResult(bool WasShown, AdInfo? AdInfo, IReadOnlyList<AdInfo> Ads, Task<bool> Task)
{
    public static AdShowResult Fail { get; } = new(false, null, [], System.Threading.Tasks.Task.FromResult(false));
}

namespace Tiles;

/// <summary>Keeps the way to the daily challenge closed until the player has come far enough on the map.</summary>
public sealed class DailyChallengeUnlocker(Records records, Blocks blocks)
{
    const string DailyChallengeNotUnlockedReason = "dc_not_unlocked";

    public bool IsUnlocked => records.MaxMapLevelUnlocked >= TileGameConfig.DailyChallengeConfig.UnlockLevel;

    public void UpdateDcButtonLockState() =>
        blocks.NavigationButtonBlocks.GetNavigationButtonBlock(NavigationButtonType.DailyChallenge)!.SetBlocked(DailyChallengeNotUnlockedReason, !IsUnlocked);
}

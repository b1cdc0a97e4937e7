namespace Tiles;

/// <summary>Keeps the way to the daily challenge closed until the player has come far enough on the map.</summary>
public sealed class DailyChallengeUnlocker(
    IDailyChallengeModel dailyChallengeModel, Records records, DailyChallengePopups popups, Blocks blocks, IDateTimeProvider clock)
{
    const string DailyChallengeNotUnlockedReason = "dc_not_unlocked";

    /// <summary>Once in the life of an installation.</summary>
    public event Action? DailyChallengeUnlocked;

    static DailyChallengeConfig Config => TileGameConfig.DailyChallengeConfig;

    public static bool IsUnlockLevelReached(Records records) => records.MaxMapLevelUnlocked >= Config.UnlockLevel;

    public void UpdateDcButtonLockState() => blocks.NavigationButtonBlocks.GetNavigationButtonBlock(NavigationButtonType.DailyChallenge)!
        .SetBlocked(DailyChallengeNotUnlockedReason, !dailyChallengeModel.IsUnlocked);

    /// <summary>True when it was unlocked just now, and the player wants to see it.</summary>
    public async Task<bool> TryShowDailyChallengeUnlockPopup()
    {
        if (!Config.Enabled || dailyChallengeModel.IsUnlocked || !IsUnlockLevelReached(records)) return false;
        dailyChallengeModel.UnlockingTime = clock.CurrentDateTime;
        UpdateDcButtonLockState();
        DailyChallengeUnlocked?.Invoke();
        return await popups.ShowDcUnlockedPopup();
    }
}

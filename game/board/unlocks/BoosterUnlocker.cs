/*
 * Unlocks one type of booster, directly or by level, and saves that under a key made from the
 * type.
 */
namespace Tiles;

public sealed class BoosterUnlocker(string type, IInventory inventory) : IBoosterUnlocker
{
    readonly PreferenceValueBool isUnlocked = new($"BoosterUnlocked_{type}");

    public string Type => type;
    public bool IsUnlocked => isUnlocked;
    public BoosterUnlockConfig? UnlockerConfig => TileGameConfig.BoostersConfig.GetUnlockConfig(type);

    /// <summary>Comes with free boosters the first time.</summary>
    public void Unlock()
    {
        // Keeps the free boosters from being given again on a later call.
        if (isUnlocked) return;
        if (UnlockerConfig is { FreeBoostersCount: > 0 and var count }) inventory.Add(type, count);
        isUnlocked.Value = true;
    }

    public bool TryToUnlockBasedOnLevel(int levelNumber)
    {
        // The level itself counts: with Level at 12, level 12 unlocks. Without an enabled config
        // nothing new is unlocked, but an earlier unlock still returns true.
        if (UnlockerConfig is { Enabled: true } config && levelNumber >= config.Level) Unlock();
        return isUnlocked;
    }
}

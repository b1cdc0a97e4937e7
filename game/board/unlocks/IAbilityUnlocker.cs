namespace Tiles;

public interface IAbilityUnlocker
{
    string Type { get; }
    bool IsUnlocked { get; }

    void Unlock();

    /// <summary>Returns whether the ability is unlocked now.</summary>
    bool TryToUnlockBasedOnLevel(int levelNumber);
}

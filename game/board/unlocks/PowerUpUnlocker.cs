using Engine;

namespace Tiles;

/// <summary>Unlocks a power-up when a game of its level starts, unless its tutorial is to do so, and with any later level.</summary>
public sealed class PowerUpUnlocker : IPowerUpUnlocker
{
    const string UnlockedKey = "powerUpUnlocked_";
    const string WasUnlockedKey = "was_powerup_unlocked_";
    const string ReceivedFreePowerUpsKey = "kvq_has_received_free_powerups_";

    readonly IInventory inventory;
    readonly IGameModel gameModel;
    readonly PreferenceValueBool isUnlocked;
    readonly PreferenceValueBool wasUnlocked;
    readonly PreferenceValueBool hasReceivedFreePowerUps;

    public PowerUpUnlocker(string type, IInventory inventory, IGameModel gameModel, IGameProcess gameProcess)
    {
        this.inventory = inventory;
        this.gameModel = gameModel;
        Type = type;
        isUnlocked = new(UnlockedKey + type);
        wasUnlocked = new(WasUnlockedKey + type);
        hasReceivedFreePowerUps = new(ReceivedFreePowerUpsKey + type);
        gameProcess.GameStarted += OnGameStarted;
    }

    public event Action<bool>? UnlockedStateChanged;

    public string Type { get; }
    public bool IsUnlocked => isUnlocked;
    public bool WasUnlocked => wasUnlocked;
    public bool HasReceivedFreePowerUps => hasReceivedFreePowerUps;
    public PowerUpUnlockerConfig UnlockerConfig => TileGameConfig.PowerUpUnlockers.GetUnlocker(Type);

    static bool AreTutorialsEnabled => TileGameConfig.PowerUpTutorialConfig.TutorialEnabled;

    /// <summary>As if the player had never had it. To be called before the unlocker is made.</summary>
    public static void Forget(string type)
    {
        foreach (var key in (string[])[UnlockedKey, WasUnlockedKey, ReceivedFreePowerUpsKey]) App.Current.Preferences.Delete(key + type);
    }

    /// <summary>As if the player had it since its level. To be called before the unlocker is made.</summary>
    public static void Remember(string type) => App.Current.Preferences.Set(WasUnlockedKey + type, 1);

    public void Unlock()
    {
        isUnlocked.Value = true;
        UnlockedStateChanged?.Invoke(true);
        GiveFreePowerUps();
        wasUnlocked.Value = true;
    }

    public bool CanBeUnlockedByLevel(int levelNumber) => levelNumber >= UnlockerConfig.Level;

    public bool TryToUnlockBasedOnLevel(int levelNumber)
    {
        if (CanBeUnlockedByLevel(levelNumber)) Unlock();
        return isUnlocked;
    }

    /// <summary>Once for each installation.</summary>
    public void GiveFreePowerUps()
    {
        if (hasReceivedFreePowerUps) return;
        hasReceivedFreePowerUps.Value = true;

        // The tutorial spends one.
        var isTutorial = AreTutorialsEnabled && !wasUnlocked && gameModel.LevelNumber == UnlockerConfig.Level;
        var count = UnlockerConfig.FreePowerUpCount + (isTutorial ? 1 : 0);

        // Testers unlock it on the map, too.
        var game = gameModel.Game == null ? new() : gameModel.GetGameStateData();
        TileGameAnalytics.LogPowerUpInitialInventory(Type, count, count + inventory.GetItemCount(Type), game, isTutorial);
        if (count > 0) inventory.Add(Type, count);
    }

    void OnGameStarted(IGame game)
    {
        if (wasUnlocked || IsPastUnlockLevel() || (!AreTutorialsEnabled && CanBeUnlockedByLevel(gameModel.LevelNumber))) Unlock();
    }

    /// <summary>The tutorial comes at one level only, and the server may have moved that below the player's.</summary>
    bool IsPastUnlockLevel() => gameModel.TypeHelper?.GameType == GameType.SagaMap && gameModel.LevelNumber > UnlockerConfig.Level;
}

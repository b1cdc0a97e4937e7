/*
 * Runs the booster steps around a deal. ShowBeforeDeal stores the player's choice in
 * selectedTypes, and ShowAfterDeal hands it to the applier, so they have to be called in that
 * order. Apart from this, unlocking is tried after the server's init call and whenever the highest
 * won level changes.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Lets the player choose boosters before the deal and applies them after it. Unlocks them as levels are won.</summary>
public sealed class PreGameBoosterFlow(
    IBoosterSelection boosterSelection,
    IGameModel gameModel,
    IRecords records,
    PregameBoosterApplier pregameBoosterApplier,
    BoostersUnlockerProvider boostersUnlockerProvider,
    IGameServer gameServer) : IPreGameOverlayFlow, IInitializable, IDisposable
{
    const double SecondsBeforeSelection = 0.1;

    string[]? selectedTypes;

    static bool IsBoosterConfigValid => TileGameConfig.BoostersConfig.UnlockConfigs?.AnyConfigEnabled() == true;

    public void Initialize()
    {
        records.MaxLevelNumberWonChanged += OnMaxLevelNumberWonChanged;
        gameServer.RegisterInitCallHandler(OnInitCallCompleted);
    }

    public void Dispose()
    {
        records.MaxLevelNumberWonChanged -= OnMaxLevelNumberWonChanged;
        gameServer.UnregisterInitCallHandler(OnInitCallCompleted);
    }

    /// <summary>On the map only the level that the player has to win next offers boosters, and shows those to come.</summary>
    public bool WillShowBeforeDeal() => IsBoosterConfigValid && gameModel.TypeHelper?.GameType switch
    {
        GameType.SagaMap => !gameModel.IsTutorial && gameModel.LevelNumber > 1 && gameModel.LevelNumber >= records.MaxMapLevelUnlocked,
        GameType.DailyChallenge => boostersUnlockerProvider.AllUnlockers.Any(unlocker => unlocker.IsUnlocked),
        _ => true,
    };

    public async Task ShowBeforeDeal()
    {
        var game = gameModel.Game;
        await Wait.Seconds(SecondsBeforeSelection);
        // The game can end or be replaced during either wait, so it is compared after both.
        // Otherwise a choice made for one game would be applied to another.
        if (game == null || gameModel.Game != game) return;
        var types = await boosterSelection.SelectBoosters();
        if (gameModel.Game != game) return;
        selectedTypes = types;
        foreach (var type in types ?? []) game.GameStartData.BoostersStartData.BoostersUsed[type] = true;
    }

    public Task ShowAfterDeal()
    {
        var types = selectedTypes;
        // Cleared before applying, so that a later deal without a new choice doesn't apply the
        // same boosters again.
        selectedTypes = null;
        return pregameBoosterApplier.ApplyPregameBoosters(types);
    }

    void OnInitCallCompleted(InitCallResponse response) => TryUnlockLevelsForEveryAvailableBooster();

    void OnMaxLevelNumberWonChanged(int before, int after) => TryUnlockLevelsForEveryAvailableBooster();

    void TryUnlockLevelsForEveryAvailableBooster()
    {
        if (!IsBoosterConfigValid) return;
        foreach (var unlocker in boostersUnlockerProvider.AllUnlockers) unlocker.TryToUnlockBasedOnLevel(records.MaxMapLevelUnlocked);
    }
}

/*
 * Runs, one after the other, the tutorials of those power-ups whose unlock level equals the
 * current level, as one step of the overlay flow.
 */
namespace Tiles;

/// <summary>Opens each power-up at its level of the map.</summary>
public sealed class PowerUpTutorials(GameModel gameModel, IPowerUpTutorial[] tutorials, int order) : IOverlayFlow
{
    public int Order => order;

    /// <summary>
    /// Missing data compares as unequal to the saga flow and gives false, so the level number is
    /// read only when data exists.
    /// </summary>
    public static bool ShouldShowPowerUpTutorial(GameModelData? data) =>
        data?.GameTypeFlowHelper?.GameTypeFlow == GameTypeFlow.SagaSequential
        && TileGameConfig.PowerUpTutorialConfig.TutorialEnabled
        && PowerUpConstants.PowerUps.Any(type => IsUnlockLevel(type, data.LevelNumber));

    public async Task DisplayFlow()
    {
        if (!ShouldShowPowerUpTutorial(gameModel.Data)) return;
        foreach (var tutorial in tutorials)
        {
            if (IsUnlockLevel(tutorial.PowerUpType, gameModel.LevelNumber)) await tutorial.ShowTutorial();
        }
    }

    static bool IsUnlockLevel(string type, int levelNumber) => TileGameConfig.PowerUpUnlockers.GetUnlocker(type).Level == levelNumber;
}

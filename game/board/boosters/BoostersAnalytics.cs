using Halvark;

namespace Tiles;

/// <summary>Logs which boosters are taken into games.</summary>
public sealed class BoostersAnalytics
{
    const string BoosterSelectScreenName = "Pre_Game_Booster_Select";

    readonly IInventory inventory;
    readonly IGameModel gameModel;

    public BoostersAnalytics(IInventory inventory, IGameModel gameModel, GameEvents gameEvents)
    {
        this.inventory = inventory;
        this.gameModel = gameModel;
        gameEvents.BoosterApplied += OnBoosterApplied;
    }

    Task OnBoosterApplied(string type)
    {
        TileGameAnalytics.LogApplyBoostersInteraction(
            TileGameAnalytics.GetAnalyticsLevelNumber(gameModel), type, inventory.GetItemCount(type), gameModel.TypeFlowHelper?.GameTypeFlow,
            gameModel.GetGameStateData().IsHardLevelVisuals, SDK.Analytics.GameType, BoosterSelectScreenName);
        return Task.CompletedTask;
    }
}

namespace Tiles;

/// <summary>What reaching a goal of an event gives.</summary>
public enum LiveOpsEventGoalRewardedStates
{
    Coins,
    PowerupUndo,
    PowerupMagicMatch,
    PowerupShuffle,
    Chest,
    BoosterTransform,
    BoosterDestruction,
}

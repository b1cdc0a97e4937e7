namespace Tiles;

/// <summary>What the events of every kind need of the game.</summary>
public sealed record LiveOpsEventServices(
    IRecords Records, IGameModel GameModel, IInventory Inventory, RewardProcessor RewardProcessor, NavigationContainer Navigation,
    UiScreenPrefabIdProvider ScreenIds, Blocks Blocks);

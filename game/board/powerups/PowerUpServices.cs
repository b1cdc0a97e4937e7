namespace Tiles;

/// <summary>What every power-up works with.</summary>
public sealed record PowerUpServices(
    IGameModel GameModel,
    GameEvents GameEvents,
    Blocks Blocks,
    IInventory Inventory,
    CoinsHelper CoinsHelper,
    CoinPayments CoinPayments,
    PowerUpShop PowerUpShop,
    PowerUpsUnlockerProvider UnlockerProvider,
    IPowerUpsAnalytics Analytics,
    IRewardedVideoStateProvider RewardedVideoStateProvider,
    ITileGameHapticFeedback HapticFeedback,
    CurrentGameScreen GameScreen);

using Halvark.UI;

namespace Tiles;

/// <summary>What the tutorials of all power-ups need.</summary>
public sealed record PowerUpTutorialServices(
    INavigation Navigation,
    Lazy<GameProcess> GameProcess,
    GameModel GameModel,
    Blocks Blocks,
    IInventory Inventory,
    PowerUpsProvider PowerUps,
    PowerUpsUnlockerProvider Unlockers,
    CurrentGameScreen GameScreen);

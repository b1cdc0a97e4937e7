/*
 * Gathers the separate blocks of the application in one object that can be passed around whole.
 * The groups for power-ups, navigation buttons and tile input are handed in, while the plain
 * blocks are created here with each instance. Each block keeps its own reasons, so holding one has
 * no effect on its neighbours.
 */
namespace Tiles;

/// <summary>Everything in the application that can be kept from acting.</summary>
public sealed class Blocks(PowerUpBlocks powerUpBlocks, NavigationButtonBlocks navigationButtonBlocks, TileInputBlocks tileInputBlocks)
{
    public PowerUpBlocks PowerUpBlocks { get; } = powerUpBlocks;
    public NavigationButtonBlocks NavigationButtonBlocks { get; } = navigationButtonBlocks;
    public TileInputBlocks TileInputBlocks { get; } = tileInputBlocks;
    public CommonBlock MapCameraBlock { get; } = new();
    public CommonBlock ScrapbookScrollBlock { get; } = new();
    public CommonBlock PlayDailyChallengeBlock { get; } = new();
    public CommonBlock ScrapbookUpdateBlock { get; } = new();
    public CommonBlock SwitchBetweenScrapbooksBlock { get; } = new();
    public CommonBlock SettingsPopupControlsBlock { get; } = new();
    public CommonBlock PowerUpReminderBlock { get; } = new();
    public CommonBlock CoinBalanceBarBlock { get; } = new();
    public CommonBlock CoinBalanceUpdateBlock { get; } = new();
    public CommonBlock ResultScreenNavigationButtonBlocks { get; } = new();
}

/*
 * Adds no behaviour; its own type lets NavigationContainer ask for it separately.
 */
namespace Tiles;

public sealed class DailyGiftFrontNavigation : TileGameFrontNavigation;

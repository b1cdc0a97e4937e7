/*
 * Never locks the input, which is the default in LevelTypeConfig.
 */
namespace Tiles;

public sealed class ClassicLevelTypeInputBlocker : ILevelTypeInputBlocker
{
    public bool ShouldBlockInputAfterMove(IHand hand, Tile newTile) => false;
}

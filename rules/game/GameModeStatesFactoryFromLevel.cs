/*
 * Collects the extras of one game from four factories. The board must already hold its tiles if
 * the golden tiles are to be chosen among them, so call this after the deal, as
 * GameFactoryFromLevel does.
 */
using Engine;

namespace Tiles;

public sealed class GameModeStatesFactoryFromLevel(
    IFactory<Level, LevelLayout, Goals?> goalsFactory,
    IFactory<Level, TeleportingTiles> teleportingTilesFactory,
    IFactory<IBoard, GoldenTiles> goldenTilesFactory,
    IFactory<LevelExpress> levelExpressFactory) : IFactory<Level, LevelLayout, IBoard, GameModeStates>
{
    public GameModeStates Create(Level level, LevelLayout levelLayout, IBoard board) => new(
        goalsFactory.Create(level, levelLayout),
        teleportingTilesFactory.Create(level),
        goldenTilesFactory.Create(board),
        levelExpressFactory.Create());
}

/*
 * Puts a game together from a level in a fixed order, because each part feeds the next. The layout
 * decides what the board is built from, and the layout and the finished board then go into the
 * game mode states. The hand depends only on the level type and the stopwatches.
 */
using Engine;

namespace Tiles;

/// <summary>Deals a new game of a level.</summary>
public sealed class GameFactoryFromLevel(
    IFactory<Level, NewGameParams, LevelLayout> levelLayoutFactory,
    IFactory<Level, NewGameParams, LevelLayout, Board> boardFactory,
    IFactory<Level, LevelLayout, IBoard, GameModeStates> gameModeStatesFactory,
    LevelTypeConfigs levelTypeConfigs,
    IStopwatchesContainer stopwatchesContainer,
    Blocks blocks,
    GameEvents gameEvents,
    AppEvents appEvents,
    MovesCounter movesCounter) : IFactory<Level, NewGameParams, Game>
{
    const int HandTilesCount = 7;

    public Game Create(Level level, NewGameParams gameParams)
    {
        // Looked up first, so a level with an unknown type fails before a layout or a board is
        // made.
        var levelTypeConfig = levelTypeConfigs.Find(level.Type)
            ?? throw new InvalidDataException($"Level {level.Id} has the unknown type '{level.Type}'.");
        var levelLayout = levelLayoutFactory.Create(level, gameParams);
        var board = boardFactory.Create(level, gameParams, levelLayout);
        var hand = new Hand(stopwatchesContainer, HandTilesCount, levelTypeConfig);
        var gameModeStates = gameModeStatesFactory.Create(level, levelLayout, board);
        return new(board, hand, levelTypeConfig, stopwatchesContainer, blocks, gameEvents, gameModeStates, appEvents, movesCounter);
    }
}

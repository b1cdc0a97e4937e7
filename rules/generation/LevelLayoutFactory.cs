/*
 * Turns the cells of a level into a flat list of positions and copies its icon counts. An ordinary
 * cell gives one position, a stack gives one for each tile in it, and empty cells give none.
 */
using Engine;

namespace Tiles;

/// <summary>Lists the tiles of a level, the lower layers first.</summary>
public sealed class LevelLayoutFactory : IFactory<Level, LevelLayout>, IFactory<Level, NewGameParams, LevelLayout>
{
    /// <summary>For games that take the level as it is, whoever plays.</summary>
    public LevelLayout Create(Level level, NewGameParams gameParams) => Create(level);

    public LevelLayout Create(Level level)
    {
        var layout = new LevelLayout { IsTutorial = level.IsTutorial };
        foreach (var cell in level.Layers.SelectMany(layer => layer.Cells))
        {
            if (cell.TileType == TileType.Stack) AddStack(cell);
            else if (cell.HasAnyTile) layout.TilePositions.Add((cell.Position, cell.TileType));
        }
        // New objects, so a change to the layout's counts does not reach the level, which may be
        // dealt again.
        foreach (var icon in level.TileIcons) layout.TileIcons.Add(new(icon.Id, icon.Count));
        return layout;

        void AddStack(Cell cell)
        {
            var (x, y, z) = cell.Position;
            var stackedTypes = level.CustomDataStackTiles.GetStackedTileTypesOnCellPosition(cell.Position)
                ?? throw new InvalidDataException($"Stacked tiles on level with id {level.Id}, in cell at position ({x}, {y}, {z}) is null");
            // The fourth coordinate is the index in the stack: three types at (2, 4, 1) give (2,
            // 4, 1, 0), (2, 4, 1, 1) and (2, 4, 1, 2).
            for (var depth = 0; depth < stackedTypes.Length; depth++)
                layout.TilePositions.Add((new(x, y, z, depth), stackedTypes[depth]));
        }
    }
}

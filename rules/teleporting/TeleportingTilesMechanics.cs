/*
 * Moves the teleporting tiles among the cells they already occupy: Teleport collects them, takes
 * them off the board, chooses a destination for each and puts them back. The lists are shared by
 * these steps, matched by index and refilled on each call, so two calls must not overlap.
 */
using Engine;

namespace Tiles;

/// <summary>Lets the teleporting tiles of the current game's board change places.</summary>
/// <param name="playedGame">Knows the board.</param>
/// <param name="random">Null for the application's own, which the board's seed does not bind.</param>
public sealed class TeleportingTilesMechanics(IPlayedGame playedGame, Random? random = null)
{
    readonly List<Tile> tiles = [];
    readonly List<Vector4Int> destinations = [];
    readonly List<int> permutation = [];

    public void Teleport(TeleportingTiles teleportingTiles)
    {
        if (playedGame.Game?.Board is not { } board || teleportingTiles.OrderedPositions is not { } orderedPositions) return;
        CollectTiles(board, orderedPositions);
        if (tiles.Count < 2) return;

        // All tiles leave before the first returns, because each destination is a cell that
        // another of them held.
        foreach (var tile in tiles)
        {
            board.RemoveTile(tile);
            tile.ClearTilesAbove();
        }
        ChooseDestinations(teleportingTiles.IsRandomMode);
        for (var i = 0; i < tiles.Count; i++)
        {
            tiles[i].Position = destinations[i];
            board.AddTile(tiles[i]);
        }
        board.RecalculateAllTilesAbove();
        board.InvokeTeleportation();
    }

    void CollectTiles(IBoard board, IReadOnlyList<Int3> orderedPositions)
    {
        tiles.Clear();
        foreach (var cell in orderedPositions)
        {
            // An empty cell is passed over in silence, while a tile of another type is logged and
            // stays put.
            if (board[cell] is not { } tile) continue;
            if (tile.TileType == TileType.Teleporting) tiles.Add(tile);
            else Log.Error($"There is incorrect tile type for teleportation: it's {tile.TileType}, when {TileType.Teleporting} is expected");
        }
    }

    void ChooseDestinations(bool isRandomMode)
    {
        if (isRandomMode) ShuffleUntilNoneStays();
        // Positions are gathered here before Teleport overwrites the first one. Outside random
        // mode each tile goes to its successor's cell: of three, 0 goes to 1, 1 to 2 and 2 to 0.
        destinations.Clear();
        for (var i = 0; i < tiles.Count; i++)
            destinations.Add(tiles[isRandomMode ? permutation[i] : (i + 1) % tiles.Count].Position);
    }

    void ShuffleUntilNoneStays()
    {
        permutation.Clear();
        permutation.AddRange(Enumerable.Range(0, tiles.Count));
        // Needs two tiles or more, since a single one could never leave its place. [1, 0, 2] is
        // drawn again because index 2 stays.
        do permutation.Shuffle(random);
        while (permutation.Where((target, i) => target == i).Any());
    }
}

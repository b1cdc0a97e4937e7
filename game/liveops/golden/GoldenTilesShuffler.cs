namespace Tiles;

/// <summary>Shuffles a board with golden tiles: as many stay gold, as chipped as they were, on other tiles.</summary>
public sealed class GoldenTilesShuffler(GoldenTileFacade facade, IGameModel gameModel, IRandomNumberProvider random, IConfigurableShuffler boardShuffler) : IShuffler
{
    public void Shuffle(IBoard board)
    {
        var icon = gameModel.Game?.GameModeStates.GoldenTiles?.Config.GoldenTileIcon ?? 0;
        var former = facade.Mechanics.GoldenTiles.ToList();
        if (former.Count == 0)
        {
            boardShuffler.Shuffle(board, icon, 0, null);
            return;
        }

        var phases = new Stack<int>(former.Select(tile => tile.ChippingPhase));

        // A tile that was taken back while its shell still flies to the counter is no golden one, whatever it says.
        var candidates = board.Where(tile => tile.TileType is not (TileType.Teleporting or TileType.Match4) && (!tile.IsGoldenTile || former.Contains(tile))).ToList();
        var (golden, replacedIcons) = (new List<Tile>(), new Queue<int>());
        while (golden.Count < former.Count && candidates.Count > 0)
        {
            var i = random.Next(candidates.Count);
            if (!former.Contains(candidates[i])) replacedIcons.Enqueue(candidates[i].TileIcon);
            golden.Add(candidates[i]);
            candidates.RemoveAt(i);
        }

        foreach (var tile in former.Except(golden))
        {
            if (replacedIcons.TryDequeue(out var replaced)) SetIcon(tile, replaced);
            tile.SetGoldenTileEnabled(false);
            tile.SetGoldenTileViewEnabled(false);
        }

        foreach (var tile in golden)
        {
            SetIcon(tile, icon);
            tile.SetGoldenTileEnabled(true);
            tile.SetGoldenTileViewEnabled(true, phases.Pop());
        }

        facade.Mechanics.SetGoldenTiles(golden);
        boardShuffler.Shuffle(board, icon, golden.Count, golden.Contains);
    }

    static void SetIcon(Tile tile, int icon)
    {
        tile.AnimateTileIconChange = false;
        tile.TileIcon = icon;
        tile.AnimateTileIconChange = true;
    }
}

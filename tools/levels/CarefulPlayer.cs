using Tiles;

namespace Levels;

/// <summary>
/// Plans each match to its end: for every icon it works out which tiles must be cleared to reach the missing
/// ones that it sees, and begins with the match that leaves the emptiest hand.
/// </summary>
sealed class CarefulPlayer(Random random) : IPlayer
{
    readonly Dictionary<(int Icon, bool IsFour), List<Tile>> tilesByKind = [];
    readonly Dictionary<int, int> held = [];

    public Tile? Choose(HeadlessGame game)
    {
        var (board, hand) = (game.Game.Board, game.Game.Hand);
        var wanted = game.Game.GameModeStates.Goals?.EnumerateGoals().Where(goal => !goal.HasBeenAchieved).Select(goal => goal.TileIcon).ToHashSet();
        foreach (var tiles in tilesByKind.Values) tiles.Clear();
        foreach (var tile in board.Where(IsSeen)) GetOrAdd(Kind(tile)).Add(tile);

        var (best, bestCost) = ((List<Tile>?)null, double.MaxValue);
        foreach (var (kind, tiles) in tilesByKind)
        {
            if (tiles.Count == 0) continue;
            var missing = GetMatchSize(kind.IsFour) - hand.Tiles.Count(tile => Kind(tile) == kind);
            if (tiles.Count < missing || PlanMatch(board, hand, tiles, missing) is not { } plan) continue;
            if (CountLeftInHand(hand, plan) is not { } left) continue;

            // Matches that the goals ask for are worth some mess; those that hold many tiles already are cheap to end.
            // High stacks go first: what lies in them is still to be found out.
            var cost = left + missing * 0.35 - (wanted?.Contains(kind.Icon) == true ? 1.5 : 0)
                - plan.Sum(tile => CountDeeper(board, tile)) * 0.2 + random.NextDouble() * 0.3;
            if (cost < bestCost) (best, bestCost) = (plan, cost);
        }
        return best?[0] ?? ChooseLeastBad(game);
    }

    /// <summary>A tile shows as long as a quarter of it lies open.</summary>
    static bool IsSeen(Tile tile)
    {
        if (!tile.IsTopTileOnStack) return false;
        if (tile.AboveTilesPositions is not { Count: >= 1 } above) return true;
        var coveredQuarters = 0;
        foreach (var (x, y, z, _) in above)
        {
            if ((z - tile.Position.Z) % 2 == 0) return false;
            coveredQuarters |= 1 << ((x == tile.Position.X ? 1 : 0) + (y == tile.Position.Y ? 2 : 0));
        }
        return coveredQuarters != 0b1111;
    }

    static int GetMatchSize(bool isFour) => isFour ? 4 : 3;

    static (int Icon, bool IsFour) Kind(Tile tile) => (tile.TileIcon, tile.TileType == TileType.Match4);

    List<Tile> GetOrAdd((int, bool) kind)
    {
        if (!tilesByKind.TryGetValue(kind, out var tiles)) tilesByKind[kind] = tiles = [];
        return tiles;
    }

    /// <summary>The taps that complete a match, or null when too much lies on its tiles.</summary>
    List<Tile>? PlanMatch(IBoard board, IHand hand, List<Tile> tiles, int missing)
    {
        var room = hand.MaxTilesCount - hand.Tiles.Count;
        var plan = new List<Tile>();
        while (plan.Count(tiles.Contains) < missing)
        {
            List<Tile>? shortest = null;
            foreach (var tile in tiles)
            {
                if (plan.Contains(tile)) continue;
                var way = new List<Tile>(plan);
                if (!TryReach(board, tile, way, Math.Min(shortest?.Count - 1 ?? int.MaxValue, room + 3))) continue;
                shortest = way;
                if (way.Count == plan.Count + 1) break;
            }
            if (shortest == null) return null;
            plan = shortest;
        }
        return plan;
    }

    /// <summary>Adds what covers the tile, uppermost first, and the tile itself.</summary>
    static bool TryReach(IBoard board, Tile tile, List<Tile> way, int maxCount)
    {
        if (way.Contains(tile)) return true;
        if (way.Count >= maxCount) return false;
        if (tile.AboveTilesPositions is { Count: > 0 } above)
        {
            if (way.Count + above.Count(position => !way.Contains(board[position]!)) >= maxCount) return false;
            foreach (var position in above)
            {
                if (!TryReach(board, board[position]!, way, maxCount)) return false;
            }
        }
        for (var depth = 0; depth < tile.Position.W; depth++)
        {
            if (board[tile.Position with { W = depth }] is { } upper && !TryReach(board, upper, way, maxCount)) return false;
        }
        if (way.Count >= maxCount) return false;
        way.Add(tile);
        return true;
    }

    /// <summary>The tiles in the hand after these taps, or null when it would overflow on the way.</summary>
    int? CountLeftInHand(IHand hand, List<Tile> plan)
    {
        held.Clear();
        foreach (var tile in hand.Tiles) Hold(tile);
        var count = hand.Tiles.Count;
        foreach (var tile in plan)
        {
            count += 1 - Hold(tile);
            if (count >= hand.MaxTilesCount) return null;
        }
        return count;
    }

    /// <summary>How many tiles a match takes out of the hand when this one comes in.</summary>
    int Hold(Tile tile)
    {
        var size = GetMatchSize(tile.TileType == TileType.Match4);
        var count = held.GetValueOrDefault(tile.TileIcon) + 1;
        held[tile.TileIcon] = count % size;
        return count == size ? size : 0;
    }

    /// <summary>Without a match in sight, the next tile should at least show something new.</summary>
    static Tile? ChooseLeastBad(HeadlessGame game)
    {
        var (board, hand) = (game.Game.Board, game.Game.Hand);
        return game.SelectableTiles
            .OrderByDescending(tile => hand.Tiles.Count(other => Kind(other) == Kind(tile)))
            .ThenByDescending(tile => CountFreed(board, tile) + CountDeeper(board, tile))
            .FirstOrDefault();
    }

    static int CountFreed(IBoard board, Tile tile)
    {
        var below = new List<Vector4Int>();
        TilePositionProvider.FillAllPositionsBelow(tile.Position, below);
        return below.Count(position => board[position] is { TilesAboveCount: 1 });
    }

    /// <summary>The tiles that lie under this one in its stack.</summary>
    static int CountDeeper(IBoard board, Tile tile)
    {
        var depth = tile.Position.W;
        while (board[tile.Position with { W = depth + 1 }] != null) depth++;
        return depth - tile.Position.W;
    }
}

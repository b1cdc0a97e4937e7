/*
 * Turns one line of the plan into a board. Build copies the layers that Layout draws cell by cell
 * into a new Level, and only then changes some plain tiles into match-four or teleporting ones,
 * because those are picked by how many tiles lie above them. HideFours and PlaceTeleportingTiles
 * both choose from the pairs of FindPairs, ranked by CountAbove. Nothing here is random, so a plan
 * and a number of kinds lead to the same choices each time.
 */
using Engine;
using Tiles;

namespace Levels;

/// <summary>Turns a layout into a level: puts the tiles of its type in their places and gives the icons.</summary>
sealed class LevelBuilder(Figures figures)
{
    /// <summary>
    /// HideFours marks two pairs, so this number and that method have to change together.
    /// </summary>
    const int FoursCount = 4;
    const int TeleportingPairs = 3;

    /// <summary>
    /// The number of kinds goes only into the level details; where the tiles lie depends on the
    /// plan alone.
    /// </summary>
    public Level Build(LevelPlan plan, int iconTypes)
    {
        var layout = new Layout(figures, plan.Recipe);
        // The tiles that get icons must come in threes. A match-four level sets four tiles apart
        // and so keeps a rest of 4 % 3 = 1: of 100 tiles, 96 are left, or 32 threes.
        layout.TrimToRest(plan.Type == LevelType.Match4 ? FoursCount % 3 : 0);

        var level = new Level { Id = plan.Number, Name = plan.Name, Type = plan.Type };
        foreach (var sheet in layout.Sheets)
        {
            level.AddNewLayerToTop(shouldUpdateLevelDetails: true);
            foreach (var (x, y) in sheet.Tiles)
            {
                var position = new Int3(x, y, sheet.Layer);
                // 1 is a single tile and a higher number the height of a stack: 3 gives one Stack
                // cell that holds three classic tiles, which are counted below.
                var count = sheet[x, y];
                level[position]!.TileType = count == 1 ? TileType.ClassicTile : TileType.Stack;
                if (count == 1) continue;
                level.CustomDataStackTiles.StacksByCellPosition[position] = [.. Enumerable.Repeat(TileType.ClassicTile, count)];
                level.AddToCellsCountOfType(TileType.ClassicTile, count);
            }
        }
        if (plan.Type == LevelType.Match4) HideFours(level);
        if (plan.Type == LevelType.TeleportingTiles) PlaceTeleportingTiles(level);
        level.LevelDetails.TileIconsCount.Value = iconTypes;
        level.GoalsSchema = plan.Type == LevelType.Goals ? MakeGoals(plan) : null;
        level.TeleportingTilesSchema = plan.Type == LevelType.TeleportingTiles ? MakeTeleporting(plan) : null;
        level.IsValid = true;
        return level;
    }

    /// <summary>Two or three kinds to clear, in turns.</summary>
    static GoalsSchema MakeGoals(LevelPlan plan) => (plan.Number % 3) switch
    {
        0 => new(0.3f, [0.5f, 0.5f]),
        1 => new(0.4f, [0.25f, 0.25f, 0.5f]),
        _ => new(0.35f, [0.2f, 0.4f, 0.4f]),
    };

    /// <summary>
    /// Hard levels teleport after 3 taps and others after 4. Even numbers use the next mode, odd
    /// ones the random mode.
    /// </summary>
    static TeleportingTilesSchema MakeTeleporting(LevelPlan plan) =>
        new(plan.IsHard ? 3 : 4, plan.Number % 2 == 0 ? TeleportingTilesSchema.NextModeName : TeleportingTilesSchema.RandomModeName);

    /// <summary>Two pairs as deep down as possible, far apart.</summary>
    static void HideFours(Level level)
    {
        var pairs = FindPairs(level).OrderByDescending(pair => CountAbove(level, pair.Left) + CountAbove(level, pair.Right)).ToList();
        var first = pairs[0];
        // The second pair is the farthest from the first among the next most buried: 10 candidates
        // of 30 pairs, but 3 of 6. A layout with fewer than two pairs makes this method throw.
        var second = pairs.Skip(1).Take(Math.Max(3, pairs.Count / 3)).MaxBy(pair => Distance(pair.Left, first.Left));
        foreach (var position in new[] { first.Left, first.Right, second.Left, second.Right }) level[position]!.TileType = TileType.Match4;
    }

    /// <summary>Pairs from free to buried, so that each jump changes what can be reached.</summary>
    static void PlaceTeleportingTiles(Level level)
    {
        var pairs = FindPairs(level).OrderBy(pair => CountAbove(level, pair.Left)).ThenByDescending(pair => pair.Left.Z).ToList();
        // The picks stop halfway down the ranking: 21 pairs give the indexes 0, 5 and 10. With few
        // pairs an index can repeat, as 0, 0, 1 do for 4 pairs, and Distinct then leaves fewer
        // pairs.
        var chosen = Enumerable.Range(0, TeleportingPairs).Select(i => pairs[i * (pairs.Count - 1) / (TeleportingPairs + 1)]).Distinct().ToList();
        // The left tiles run from free to buried and the right ones back again. The order must
        // name each teleporting tile once, or LevelCheck rejects the level.
        List<Int3> order = [.. chosen.Select(pair => pair.Left), .. chosen.Select(pair => pair.Right).Reverse()];
        foreach (var position in order) level[position]!.TileType = TileType.Teleporting;
        level.CustomDataTeleportingTiles = new() { PositionsOrder = order };
    }

    /// <summary>Tiles with their mirror images, or turned by half a circle where the layout is no mirror image of itself.</summary>
    static List<(Int3 Left, Int3 Right)> FindPairs(Level level)
    {
        var pairs = new List<(Int3, Int3)>();
        var paired = new HashSet<Int3>();
        foreach (var cell in level.IterateFromTopToBottom(cell => cell.TileType == TileType.ClassicTile))
        {
            var layer = level.Layers[cell.Position.Z];
            // Only the left half starts a pair, so no pair is found twice. A middle column has no
            // partner: in a width of 7, X = 3 is skipped.
            if (2 * cell.Position.X >= layer.Width - 1) continue;
            var mirrored = cell.Position with { X = layer.Width - 1 - cell.Position.X };
            var turned = mirrored with { Y = layer.Height - 1 - cell.Position.Y };
            if (IsFree(mirrored)) pairs.Add((cell.Position, mirrored));
            else if (IsFree(turned)) pairs.Add((cell.Position, turned));
        }
        return pairs;

        // A successful test also reserves the tile, so that a mirrored and a turned partner cannot
        // be the same one.
        bool IsFree(Int3 position) => level[position]!.TileType == TileType.ClassicTile && paired.Add(position);
    }

    /// <summary>
    /// Counts cells, not tiles: a stack above counts once.
    /// </summary>
    static int CountAbove(Level level, Int3 position)
    {
        var below = new List<Vector4Int>();
        return level.IterateFromTopToBottom(cell => cell.HasAnyTile && cell.Position.Z > position.Z).Count(cell =>
        {
            TilePositionProvider.FillAllPositionsBelow(cell.Position, below);
            return below.Contains(position);
        });
    }

    static int Distance(Int3 a, Int3 b) => Math.Abs(a.X - b.X) + Math.Abs(a.Y - b.Y);
}

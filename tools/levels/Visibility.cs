using System.Numerics;
using Tiles;

namespace Levels;

/// <summary>
/// How much of a free tile's face the tiles in front of it hide: those two or more layers up stand out over the row
/// behind them, and the lower tiles of a stack are hidden by the row behind once they are free.
/// </summary>
static class Visibility
{
    /// <summary>The share of a face that may be hidden before the tile looks covered.</summary>
    public const float MaxHidden = 0.2f;

    /// <summary>On the screen, for each layer that a tile lies higher.</summary>
    const float RisePerLayer = 16;

    /// <summary>Points looked at on each face, across and down.</summary>
    const int Samples = 27;

    static readonly TileViewSettings Settings = new() { OffsetPerStackDepth = new(0, 13, 30) };
    static readonly FixedSizeTileWorldPositionProviderRotatedTiles Places = new(Settings);

    static readonly Vector2 Face = new(
        Settings.TileDimensions.X, Settings.TileDimensions.Y * MathF.Cos(FixedSizeTileWorldPositionProviderRotatedTiles.RotationAngle * MathF.PI / 180));

    /// <summary>The largest hidden share of any face, when a player takes no more than what lies on that tile.</summary>
    public static (float Share, Vector4Int Position) FindMostHidden(Level level)
    {
        var positions = new LevelLayoutFactory().Create(level).TilePositions.Select(tile => tile.position).ToList();
        var centers = positions.ToDictionary(position => position, GetCenter);
        var taken = CollectTilesAbove(positions);
        return positions.Select(position => (Share: GetHiddenShare(position), Position: position)).MaxBy(tile => tile.Share);

        float GetHiddenShare(Vector4Int position)
        {
            var center = centers[position];
            var hiding = positions
                .Where(other => other != position && centers[other].Z < center.Z && !taken[position].Contains(other))
                .Select(other => centers[other] - center)
                .Where(way => MathF.Abs(way.X) < Face.X && MathF.Abs(way.Y) < Face.Y)
                .ToList();
            if (hiding.Count == 0) return 0;
            var hidden = 0;
            for (var i = 0; i < Samples * Samples; i++)
            {
                var point = (new Vector2(i % Samples + 0.5f, i / Samples + 0.5f) / Samples - new Vector2(0.5f)) * Face;
                if (hiding.Exists(way => MathF.Abs(point.X - way.X) < Face.X / 2 && MathF.Abs(point.Y - way.Y) < Face.Y / 2)) hidden++;
            }
            return (float)hidden / (Samples * Samples);
        }
    }

    static Vector3 GetCenter(Vector4Int position) => Places.GetWorldPosition(position) + new Vector3(0, RisePerLayer * position.Z, 0);

    /// <summary>For each tile all that must go before it is free.</summary>
    static Dictionary<Vector4Int, HashSet<Vector4Int>> CollectTilesAbove(List<Vector4Int> positions)
    {
        var above = positions.ToDictionary(position => position, _ => new HashSet<Vector4Int>());
        var below = new List<Vector4Int>();
        foreach (var position in positions.OrderByDescending(position => position.Z).ThenBy(position => position.W))
        {
            TilePositionProvider.FillAllPositionsBelow(position with { W = 0 }, below);
            foreach (var lower in positions.Where(lower => below.Contains(lower with { W = 0 }) || lower == position with { W = position.W + 1 }))
            {
                above[lower].Add(position);
                above[lower].UnionWith(above[position]);
            }
        }
        return above;
    }
}

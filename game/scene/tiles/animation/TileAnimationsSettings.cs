using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>How tiles move. Times are in seconds.</summary>
public sealed record TileAnimationsSettings
{
    public Ease MoveEaseType { get; init; } = Ease.OutCubic;
    public float MoveDuration { get; init; } = 0.3f;
    public float MoveDelay { get; init; }
    public Ease ScaleEaseType { get; init; } = Ease.OutCubic;

    public Ease UndoEaseType { get; init; } = Ease.InOutQuad;
    public float UndoDuration { get; init; } = 0.25f;
    public float UndoDelay { get; init; }

    /// <summary>Must be above 0.22, or the tiles of a magic match never gather.</summary>
    public float MagicMoveDuration { get; init; } = 0.56f;

    public float MagicMoveDelay { get; init; }

    public Ease ShuffleInEaseType { get; init; } = Ease.OutQuad;
    public float ShuffleInDuration { get; init; } = 0.25f;
    public float ShuffleInDelay { get; init; }
    public Ease ShuffleOutEaseType { get; init; } = Ease.InOutQuad;
    public float ShuffleOutDuration { get; init; } = 0.3f;
    public float ShuffleOutDelay { get; init; }

    /// <summary>The tiles turn towards this point.</summary>
    public Vector3 ShuffleOrigin { get; init; } = new(0, 120, 1500);

    /// <summary>How far the tiles move outward.</summary>
    public Vector3 ShuffleDistance { get; init; } = new(90, 90, 0);

    /// <summary>Is added to the outward way of every tile.</summary>
    public Vector3 ShuffleMinDistance { get; init; } = new(0, 0, -300);

    public float ShuffleRandomMultiplier { get; init; } = 0.5f;

    /// <summary>Between the tiles of a matched set.</summary>
    public float MatchAnimationInterval { get; init; }

    /// <summary>The same for the same seed, so that a tile always shuffles in its own way.</summary>
    public float GetRandomShuffleStrength(int seed) =>
        1 + new Random(seed).Range(-ShuffleRandomMultiplier, ShuffleRandomMultiplier);
}

using System.Numerics;

namespace Tiles;

/// <summary>How coins fly.</summary>
public sealed record FlyingCoinAnimParams
{
    /// <summary>Whoever pays for something wants it now.</summary>
    public static readonly FlyingCoinAnimParams Payment = new() { DurationPerCoinMs = 450, IntervalPerCoinMs = 50 };

    /// <summary>The result waits behind them.</summary>
    public static readonly FlyingCoinAnimParams Win = new() { DurationPerCoinMs = 600, IntervalPerCoinMs = 60 };

    public int Coins { get; init; } = 3;

    public int DurationPerCoinMs { get; init; } = 1000;

    public int IntervalPerCoinMs { get; init; } = 100;

    /// <summary>In which direction they leave.</summary>
    public Vector2 StartHandleOut { get; init; } = new(600, 100);

    /// <summary>From which side they arrive.</summary>
    public Vector2 EndHandleIn { get; init; } = new(200, -300);
}

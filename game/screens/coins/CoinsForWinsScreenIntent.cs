using Halvark;

namespace Tiles;

public sealed class CoinsForWinsScreenIntent
{
    /// <summary>Belongs to the screen, which may multiply it.</summary>
    public required Reward Reward { get; init; }

    /// <summary>For a watched advert; below 2 there is none to watch.</summary>
    public int Multiplier { get; init; }

    public bool IsRandomMode { get; init; }
}

namespace Tiles;

/// <summary>The one sequence of random numbers that a game's board, shuffles and golden tiles draw from.</summary>
public interface IRandomNumberProvider
{
    int Seed { get; }

    /// <summary>The seed comes from a fixed list and was not drawn freely.</summary>
    bool IsSeedRestricted { get; }

    int Next(int maxValue);
    int Next(int minValue, int maxValue);

    /// <summary>Chooses the seed of the next game and starts its sequence.</summary>
    void UpdateSeed();
}

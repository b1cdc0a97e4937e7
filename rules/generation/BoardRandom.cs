namespace Tiles;

public sealed class BoardRandom(ISeedProvider seedProvider) : IRandomNumberProvider
{
    // A seeded Random draws the same numbers on every machine and in every version of the runtime.
    Random random = new(0);

    public int Seed { get; private set; }
    public bool IsSeedRestricted { get; private set; }

    public int Next(int maxValue) => random.Next(maxValue);

    public int Next(int minValue, int maxValue) => random.Next(minValue, maxValue);

    public void UpdateSeed()
    {
        Seed = seedProvider.GetSeed(out var isSeedRestricted);
        IsSeedRestricted = isSeedRestricted;
        random = new(Seed);
    }
}

/*
 * Returns one seed at every call, so each UpdateSeed of BoardRandom replays the same sequence.
 */
namespace Tiles;

public sealed class FixedSeedProvider(int seed) : ISeedProvider
{
    public int GetSeed(out bool isSeedRestricted)
    {
        isSeedRestricted = true;
        return seed;
    }
}

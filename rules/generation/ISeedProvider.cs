/*
 * Supplies the number from which BoardRandom starts its sequence at each UpdateSeed.
 */
namespace Tiles;

public interface ISeedProvider
{
    int GetSeed(out bool isSeedRestricted);
}

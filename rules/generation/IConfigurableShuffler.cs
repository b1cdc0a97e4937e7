namespace Tiles;

public interface IConfigurableShuffler : IShuffler
{
    /// <summary>Leaves some tiles out. Their icons must be excluded as well, or the deal does not add up.</summary>
    void Shuffle(IBoard board, int iconIdToExclude, int iconIdCountToExclude, Predicate<Tile>? shouldSkipTilePredicate);
}

namespace Tiles;

/// <summary>Shuffles a board with golden tiles.</summary>
public sealed class GoldenTilesShuffler(IConfigurableShuffler boardShuffler) : IShuffler
{
    public void Shuffle(IBoard board) => boardShuffler.Shuffle(board);
}

namespace Tiles;

/// <summary>Deals the icons on a board anew.</summary>
public interface IShuffler
{
    void Shuffle(IBoard board);
}

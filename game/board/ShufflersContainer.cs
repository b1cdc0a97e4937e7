/*
 * Decides anew at each call, from the running game's golden tiles mode, which shuffler gets the
 * board; without a game the default one does.
 */
namespace Tiles;

/// <summary>Chooses the shuffler that fits the current game.</summary>
public sealed class ShufflersContainer(
    GoldenTilesShuffler goldenTilesShuffler,
    IConfigurableShuffler defaultShuffler,
    IGameModel gameModel) : IShuffler
{
    public void Shuffle(IBoard board)
    {
        IShuffler shuffler = gameModel.Game?.GameModeStates.GoldenTiles is { Config.IsActive: true } ? goldenTilesShuffler : defaultShuffler;
        shuffler.Shuffle(board);
    }
}

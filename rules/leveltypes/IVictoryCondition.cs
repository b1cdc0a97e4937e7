namespace Tiles;

public interface IVictoryCondition
{
    /// <summary>The game is decided.</summary>
    bool IsGameWon(IGame game);

    /// <summary>The victory can also be seen. The views still shown are counted for every tile type.</summary>
    bool IsGameWonCompletely(IGame game, IReadOnlyDictionary<char, int> tileViewsCountPerTileType);
}

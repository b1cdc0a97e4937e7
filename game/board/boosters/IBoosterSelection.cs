namespace Tiles;

/// <summary>Asks the player which boosters to take into the game.</summary>
public interface IBoosterSelection
{
    /// <summary>The chosen ids in the order in which they are applied, or null when the player closed the question.</summary>
    Task<string[]?> SelectBoosters();
}

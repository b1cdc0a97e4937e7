namespace Tiles;

public sealed class GoalsCheats(IGameModel gameModel)
{
    /// <summary>Whether the goals show a button that completes them.</summary>
    public bool EnableCompletingGoals { get; set; }

    /// <summary>Moves so many tiles of the goal's icon into the hand that it is reached.</summary>
    public void CompleteGoal(Goal goal)
    {
        if (gameModel.Game is not { } game) return;
        var matches = (int)MathF.Ceiling((float)goal.TilesCount / TileSets.TilesPerMatch);
        var needed = matches * TileSets.TilesPerMatch - game.Hand.Tiles.Count(tile => tile.TileIcon == goal.TileIcon);
        foreach (var tile in game.Board.Where(tile => tile.TileIcon == goal.TileIcon).Take(needed).ToList())
            game.MoveToHand(tile, ignoreTilesAbove: true, clickedByPlayer: false, moveImmediate: false);
    }
}

/*
 * Runs the cheats that complete a goal or force a win on small boards written as text. Goals count
 * as completed once the pending animations have ended, so these are finished before the checks. A
 * forced win is ignored while power-ups are blocked and has to be called again afterwards.
 */
using Engine;

namespace Tiles.Tests;

public class CheatTests
{
    [Fact]
    public void A_goal_is_completed_by_moving_its_tiles()
    {
        var game = GameText.Read("AAAAAA\nAAAAAA", LevelType.Goals, change: level => level.GoalsSchema = new(0.5f, [1]));
        var goal = game.Game.GameModeStates.Goals!.EnumerateGoals().Single();
        game.Tap("AAAA");
        new GoalsCheats(game.GameModel).CompleteGoal(goal);
        game.CompleteAnimations();
        Assert.Equal(0, goal.TilesCount);
        Assert.Equal(GameStates.Victory, game.Game.State);
        // The win comes from the goal alone: three of the twelve tiles are still on the board.
        Assert.Equal(3, game.Game.Board.TilesCount);
    }

    [Fact]
    public void A_game_is_not_ended_while_something_runs()
    {
        using var host = new TestHost();
        var game = GameText.Read("AAA");
        var cheats = new FinishGameCheats(game.GameModel, game.Blocks, Fake.Of<IGameServer>());
        game.Blocks.PowerUpBlocks.SetPowerUpsBlocked(true, "test");
        cheats.ForceWinGame();
        Assert.True(game.Game.IsActive);
        game.Blocks.PowerUpBlocks.Clear();
        cheats.ForceWinGame();
        Assert.Equal(GameStates.Victory, game.Game.State);

        cheats.EnableGameScreenWinLoseButtons = true;
        Assert.False(cheats.EnableGameScreenWinLoseButtons);
    }
}

/*
 * Plays each built-in level with a simulated player, to show that it is valid, comes to an end and
 * can be won.
 */
namespace Tiles.Tests;

public class PlayTests
{
    [Fact]
    public void Every_built_in_level_can_be_played_to_its_end()
    {
        foreach (var level in TestLevels.BuiltIn())
        {
            Assert.True(level.IsValid, $"Level {level.Id}");
            // Fixed seeds 0 to 19 make a failure repeatable. Nothing revives the game, so a loss
            // is still the revivable one.
            var results = Enumerable.Range(0, 20).Select(seed => new HeadlessGame(level, seed).Play(game => TestPlayer.Choose(game.Game))).ToList();
            Assert.All(results, result => Assert.True(result is GameStates.Victory or GameStates.LossRevivable, $"Level {level.Id}: {result}"));
            Assert.Contains(GameStates.Victory, results);
        }
    }
}

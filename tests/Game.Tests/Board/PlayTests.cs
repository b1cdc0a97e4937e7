/*
 * Plays each built-in level with twenty fixed seeds and a simple strategy, so that a failure can
 * be repeated. A game may be lost, but each level must be won at least once.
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
            var results = Enumerable.Range(0, 20).Select(seed => new HeadlessGame(level, seed).Play(game => ChooseLikeAPlayer(game.Game))).ToList();
            Assert.All(results, result => Assert.True(result is GameStates.Victory or GameStates.LossRevivable, $"Level {level.Id}: {result}"));
            Assert.Contains(GameStates.Victory, results);
        }
    }

    /// <summary>Completes sets first, then begins with the icon that has the most free tiles.</summary>
    internal static Tile? ChooseLikeAPlayer(IGame game)
    {
        var free = game.Board.IterateFromTopToBottom(tile => tile.IsSelectable).ToList();
        var hand = game.Hand.Tiles;
        // A match in the hand weighs as much as ten free tiles: one held and two free give 12,
        // none held and five free give 5. Without free tiles the result is null.
        return free.MaxBy(tile => 10 * hand.Count(held => IsEqual(held, tile)) + free.Count(other => IsEqual(other, tile)));
    }

    static bool IsEqual(Tile a, Tile b) => a.TileIcon == b.TileIcon && a.TileType == TileType.Match4 == (b.TileType == TileType.Match4);
}

/*
 * Plays each built-in level to a victory or a final loss with a random mix of taps, power-ups and
 * revives. A turn is one act, the completion of its animations and then a check of the whole
 * board, so AssertSound does not look at a half-finished move. The level id seeds both the deal
 * and the choices, so a failure that names the level and the turn can be played again.
 */
using Engine;

namespace Tiles.Tests;

public class PowerUpPlayTests
{
    /// <summary>Whatever the player does in whatever order, the board stays sound and the game goes on to its end.</summary>
    [Fact]
    public void Power_ups_and_revives_never_spoil_a_game()
    {
        foreach (var level in TestLevels.BuiltIn())
        {
            using var game = new PowerUpGame(() => new HeadlessGame(level, seed: level.Id), """{"enable_free_power_ups":true}""");
            var random = new Random(level.Id);
            var turns = 0;
            while (game.Game.Game.State is not (GameStates.Victory or GameStates.Loss))
            {
                // The bound turns a game that goes on forever into a failure; without it the loop
                // would hang.
                Assert.True(++turns < 1000, $"Level {level.Id} does not end");
                Act(game, random);
                game.Game.CompleteAnimations();
                AssertSound(game.Game, $"Level {level.Id}, turn {turns}");
            }
        }
    }

    static void Act(PowerUpGame game, Random random)
    {
        var model = game.Game.Game;
        // A revivable loss does not end the loop above, so this turn goes to the revive. Its steps
        // need time to pass, and input must be open again afterwards.
        if (model.State == GameStates.LossRevivable)
        {
            game.Reviver.UseRevivalPowerUps("test", isBoughtWithCoins: true);
            game.Advance(1);
            Assert.True(model.IsInputEnabled);
            return;
        }
        // Three draws in eight pick a power-up, the other five give null. A power-up that refuses
        // falls through to the tap, so the turn is not lost.
        var powerUp = random.Next(8) switch { 0 => game.Undo, 1 => game.Shuffle, 2 => game.MagicMatch, _ => (BasePowerUp?)null };
        if (powerUp?.Use() == true) return;
        var free = game.Game.SelectableTiles.ToList();
        game.Game.Tap(free[random.Next(free.Count)]);
    }

    static void AssertSound(HeadlessGame game, string turn)
    {
        var (board, hand) = (game.Game.Board, game.Game.Hand.Tiles);
        var below = new List<Vector4Int>();
        // The expected covers are worked out from positions alone and then compared with what each
        // tile has stored; a stored null counts as no cover.
        var covers = board.ToDictionary(tile => tile, _ => new HashSet<Vector4Int>());
        foreach (var tile in board)
        {
            TilePositionProvider.FillAllPositionsBelow(tile.Position, below);
            foreach (var position in below)
            {
                if (board[position] is { } covered) covers[covered].Add(tile.Position);
            }
        }
        Assert.All(covers, cover => Assert.True(cover.Value.SetEquals(cover.Key.AboveTilesPositions ?? []), $"{turn}: covers of {cover.Key}"));
        // Tiles whose positions convert to the same Int3 form one stack, and exactly one of them
        // may be its top.
        Assert.True(board.GroupBy(tile => (Int3)tile.Position).All(cell => cell.Count(tile => tile.IsTopTileOnStack) == 1), $"{turn}: stacks");
        // Icons leave in threes, so board and hand together must hold a multiple of three of each:
        // two in the hand need one, four or seven on the board. Match4 tiles are left out of the
        // count.
        Assert.True(board.Concat(hand).Where(tile => tile.TileType != TileType.Match4).CountBy(tile => tile.TileIcon).All(icon => icon.Value % 3 == 0), $"{turn}: icons");
        // The checks below apply only while the game is active; after its end, blocks may remain.
        if (!game.Game.IsActive) return;
        Assert.False(game.Blocks.PowerUpBlocks.IsAnyBlocked, $"{turn}: power-ups");
        Assert.False(game.Blocks.TileInputBlocks.AllTilesBlock.IsBlocked, $"{turn}: tiles");
        Assert.False(game.Game.IsFinished, $"{turn}: finished");
        Assert.DoesNotContain(board.Concat(hand), tile => tile.IsInteractionBlocked);
    }
}

/*
 * Checks at which level each power-up is unlocked and how many come with it. A PowerUpUnlocker
 * acts when the process starts a game and reads the level number from the game model, so the level
 * has to be set before Start. With power-up tutorials enabled, the start gives nothing and Unlock
 * has to be called.
 */
namespace Tiles.Tests;

public class PowerUpUnlockerTests
{
    const string TutorialsEnabled = """{"power_up_tutorial":{"enabled":true}}""";

    /// <summary>
    /// Level 1 brings nothing, level 2 the undo, and by level 4 the magic match and the shuffle
    /// have joined it, with two of each in stock.
    /// </summary>
    [Theory]
    [InlineData(1, "")]
    [InlineData(2, "powerup_undo 2")]
    [InlineData(4, "powerup_magicmatch 2, powerup_shuffle 2, powerup_undo 2")]
    public void The_first_game_of_a_level_unlocks_its_power_ups(int level, string expected)
    {
        using var game = new PowerUpGame("AAA");
        var process = new FakeGameProcess();
        var unlockers = PowerUpConstants.PowerUps.Select(id => new PowerUpUnlocker(id, game.Inventory, game.Game.GameModel, process)).ToList();
        game.Game.GameModel.Data.LevelNumber = level;
        process.Start(game.Game.Game);
        // Nothing is given twice.
        process.Start(game.Game.Game);
        var unlocked = unlockers.Where(unlocker => unlocker.IsUnlocked).Select(unlocker => $"{unlocker.Type} {game.Inventory[unlocker.Type]}");
        Assert.Equal(expected, string.Join(", ", unlocked));
    }

    [Fact]
    public void A_tutorial_unlocks_with_one_more_to_spend()
    {
        using var game = new PowerUpGame("AAA", TutorialsEnabled);
        var process = new FakeGameProcess();
        var unlocker = new PowerUpUnlocker(PowerUpConstants.PowerUpMagicMatch, game.Inventory, game.Game.GameModel, process);
        game.Game.GameModel.Data.LevelNumber = 4;
        process.Start(game.Game.Game);
        // The level is high enough, but with tutorials enabled the start of the game leaves the
        // power-up locked.
        Assert.False(unlocker.IsUnlocked);
        unlocker.Unlock();
        // The usual two and one more for the tutorial make three.
        Assert.Equal(3, game.Inventory[PowerUpConstants.PowerUpMagicMatch]);
    }
}

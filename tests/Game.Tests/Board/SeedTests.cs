/*
 * Checks that a seed fixes the deal and where the seed comes from. The first test compares the
 * boards of a GameSession with that of a HeadlessGame for the same level and seed; the second
 * leads SeedProviderRandom through its sources.
 */
using Engine;

namespace Tiles.Tests;

public class SeedTests
{
    /// <summary>The built-in levels were proved to be winnable by games without a scene.</summary>
    [Fact]
    public void The_game_scene_deals_the_same_boards_each_time()
    {
        using var session = new GameSession();
        var level = TestLevels.BuiltIn().First();
        // A single seed leaves the session no choice, so it must deal what the headless game deals
        // with 5.
        level.Seeds = [5];
        var expected = new HeadlessGame(level, seed: 5).Game.Board.Select(tile => tile.ToString()).ToList();
        // The second round shows that nothing left over from the first game changes the deal.
        for (var i = 0; i < 2; i++)
        {
            session.Request(level);
            session.Advance(4);
            Assert.Equal(expected, session.Model.Game!.Board.Select(tile => tile.ToString()));
        }
    }

    [Fact]
    public void A_seed_comes_from_the_tutorial_or_the_level_or_is_any()
    {
        using var host = new TestHost();
        // Creating the config is enough to make seed 9 known; the provider is given only the game
        // model.
        _ = new TileGameConfig(new FakeRemoteConfig("""{"tutorial2":{"seed":9}}"""));
        var gameModel = new GameModel(new StopwatchesContainerMock()) { Level = new(), IsTutorialActive = true };
        var seeds = new SeedProviderRandom(gameModel);
        Assert.Equal((9, true), (seeds.GetSeed(out var isRestricted), isRestricted));
        gameModel.IsTutorialActive = false;
        Assert.InRange(seeds.GetSeed(out isRestricted), 0, 999);
        Assert.False(isRestricted);
        // 1234 lies outside the random range of 0 to 999, so it cannot have come up by chance.
        gameModel.Level.Seeds = [1234];
        Assert.Equal((1234, true), (seeds.GetSeed(out isRestricted), isRestricted));
    }
}

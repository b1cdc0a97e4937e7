/*
 * Runs RandomPlayer through 400 acts for each seed, then demands that it can still get home and
 * make a move in a level.
 */
using Engine;

namespace Tiles.Tests;

public class RandomTapsTests
{
    /// <summary>A logged exception fails the test by itself.</summary>
    [Theory]
    [InlineData(1, 400)]
    [InlineData(2, 400)]
    [InlineData(3, 400)]
    [InlineData(4, 400)]
    public void Whatever_is_pressed_and_whenever_the_way_home_and_into_the_next_level_stays_open(int seed, int acts)
    {
        using var player = new RandomPlayer(seed);
        try
        {
            for (var i = 0; i < acts; i++) player.Act();
            player.GoHome();
            player.PlayNextLevel();
        }
        catch (Exception e)
        {
            // Adds the seed and the latest deeds to the message, so the run can be repeated, and
            // keeps the first exception inside.
            throw new TestFailure($"{e.Message}\nSeed {seed}, after\n{player.Story}", e);
        }
    }
}

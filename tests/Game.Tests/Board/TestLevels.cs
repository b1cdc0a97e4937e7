/*
 * Gives the tests a level converter and the built-in levels, one from each line of the level
 * files.
 */
namespace Tiles.Tests;

static class TestLevels
{
    public static LevelConverter Converter
    {
        get
        {
            var gameModel = new GameModel(new StopwatchesContainerMock());
            return new(new LevelTypeConfigs(new(), new(), gameModel, new(gameModel)));
        }
    }

    /// <summary>The levels that come with the game.</summary>
    public static IEnumerable<Level> BuiltIn()
    {
        var json = new LevelJsonConverter(Converter);
        // Sorting the paths fixes the order of the levels. The query is lazy and reads the files
        // anew on each enumeration, so a test may change a level without spoiling it for others.
        return Directory.EnumerateFiles(Path.Combine(AppContext.BaseDirectory, "content", "BuiltInLevels"), "*.jsonl")
            .Order()
            .SelectMany(File.ReadLines)
            .Select(record => json.Deserialize(record)!);
    }
}

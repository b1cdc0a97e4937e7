/*
 * Builds the level converter for tests and reads the built-in levels with it, one JSON record per
 * line.
 */
namespace Tiles.Tests;

static class TestLevels
{
    public static LevelConverter Converter
    {
        get
        {
            var noGame = new NoGame();
            return new(new LevelTypeConfigs(new(), new(), noGame, new(noGame)));
        }
    }

    /// <summary>The levels that come with the game.</summary>
    public static IEnumerable<Level> BuiltIn()
    {
        var json = new LevelJsonConverter(Converter);
        // Sorted paths fix the order of the levels; the query is lazy, so each enumeration reads
        // the files again.
        return Directory.EnumerateFiles(Path.Combine(AppContext.BaseDirectory, "content", "BuiltInLevels"), "*.jsonl")
            .Order()
            .SelectMany(File.ReadLines)
            .Select(record => json.Deserialize(record)!);
    }
}

/*
 * Checks that a game still starts and plays when its stored data is nonsense. Instead of a list of
 * storage keys, which would go out of date, the tests collect the string literals of the two
 * assemblies and write the same odd value under each. They then save, restart the game as if it
 * had been killed, and open a level.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using Engine;
using Halvark;
using Newtonsoft.Json;

namespace Tiles.Tests;

public class OddStoredDataTests
{
    /// <summary>All texts in the code of the game and its platform: the names under which anything is stored are among them.</summary>
    static IEnumerable<string> Keys => TextsOf(typeof(Records).Assembly).Concat(TextsOf(typeof(SDK).Assembly)).Distinct();

    [Theory]
    [InlineData("[null]")]
    [InlineData("[{}]")]
    [InlineData("[5, \"x\", []]")]
    [InlineData("{ \"1\": null }")]
    public void No_odd_entry_keeps_the_game_from_starting(string stored)
    {
        using var game = new RunningGame(expectsExceptions: true);
        var preferences = App.Current.Preferences;
        Directory.CreateDirectory(SimpleStorage.Instance.SavePath);
        foreach (var key in Keys)
        {
            // Numbers cannot hold it.
            if (!preferences.Has(key) || preferences.Get(key, null) != null) preferences.Set(key, stored);
            // Simple storage keeps its values in files, so the key has to be usable as a file
            // name; keys with other characters are passed over.
            if (key.All(c => char.IsLetterOrDigit(c) || c == '_')) File.WriteAllText(SimpleStorage.Instance.FilePathForKey(key), $$"""{"value": {{stored}}}""");
        }

        preferences.Save();
        game.Frame(0);
        using var again = game.Restart(killed: true);
        // Lost data may bring up another screen before the map, which has to be closed before a
        // level can be opened.
        if (again.TopScreen is not HomeScreen) again.TopScreen.Close();
        again.Advance(6);
        again.OpenLevel();
        Assert.IsType<GameScreen>(again.TopScreen);
        // Failing to parse the odd JSON is allowed. Another kind of exception means that a broken
        // value got past the parsing.
        Assert.DoesNotContain(again.Log, line => line.Kind == LogKind.Exception && line.Exception is not JsonException);
    }

    [Theory]
    [InlineData(int.MaxValue, int.MaxValue)]
    // Levels may have been taken away, and come back.
    [InlineData(2_000_000_000, 2_000_000_000)]
    [InlineData(int.MinValue, 0)]
    public void No_absurd_number_keeps_the_game_from_starting(int stored, int won)
    {
        using var game = new RunningGame();
        // Numbers go under each key, even those that normally hold text. A huge level number is
        // kept as it is, a negative one reads as 0.
        foreach (var key in Keys) App.Current.Preferences.Set(key, stored);
        App.Current.Preferences.Save();
        game.Frame(0);
        using var again = game.Restart(killed: true);
        Assert.IsType<HomeScreen>(again.TopScreen);
        Assert.Equal(won, again.Get<Records>().MaxLevelNumberWon);
        again.Get<MapGame>().PlayLevel(5, "", "");
        again.Advance(6);
        Assert.NotNull(again.Get<IGameModel>().Game);
    }

    static IEnumerable<string> TextsOf(Assembly assembly)
    {
        using var file = new PEReader(File.OpenRead(assembly.Location));
        var reader = file.GetMetadataReader();
        // Offset 0 of the string heap is its empty entry, so reading starts at 1 and goes on until
        // the next handle is nil.
        for (var text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = reader.GetNextHandle(text)) yield return reader.GetUserString(text);
    }
}

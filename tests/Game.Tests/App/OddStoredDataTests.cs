using System.Reflection;
using Engine;
using Halvark;
using Newtonsoft.Json;

namespace Tiles.Tests;

public class OddStoredDataTests
{
    /// <summary>All constant texts of the game and its platform: what is stored under a name of its own is among them.</summary>
    static IEnumerable<string> Keys => new[] { typeof(Records).Assembly, typeof(SDK).Assembly }
        .SelectMany(assembly => assembly.GetTypes())
        .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        .Where(constant => constant.IsLiteral && constant.FieldType == typeof(string))
        .Select(constant => (string)constant.GetRawConstantValue()!).Distinct();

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
            if (key.All(c => char.IsLetterOrDigit(c) || c == '_')) File.WriteAllText(SimpleStorage.Instance.FilePathForKey(key), $$"""{"value": {{stored}}}""");
        }

        preferences.Save();
        game.Frame(0);
        using var again = game.Restart(killed: true);
        if (again.TopScreen is not HomeScreen) again.TopScreen.Close();
        again.Advance(6);
        again.OpenLevel();
        Assert.IsType<GameScreen>(again.TopScreen);
        Assert.DoesNotContain(again.Log, line => line.Kind == LogKind.Exception && line.Exception is not JsonException);
    }
}

/*
 * Checks how RemoteConfig finds a value, converts it, keeps it for the next start and announces
 * it. The tests on lookup and conversion make a RemoteConfig of their own and fill it through
 * SetLocalOverrides and NewValuesFetched. Those on saving and events go through SDK.RemoteConfig
 * inside a TestHost, whose restart shows what was kept.
 */
using System.Globalization;
using Engine;
using Newtonsoft.Json.Linq;

namespace Halvark.Tests;

public class RemoteConfigTests
{
    /// <summary>
    /// Overrides are asked first, then downloaded values, then the provider's 9. An override of 7
    /// or null at "a" lets the search go on to the 2 in the next layer, but an array there ends it
    /// and gives the caller's -1.
    /// </summary>
    [Theory]
    [InlineData("""{"a": {"c": 1}}""", """{"a": {"b": 5}}""", 5)]
    [InlineData("""{"a": 7}""", """{"a": {"b": 2}}""", 2)]
    [InlineData("""{"a": {"b": 1}}""", """{"a": {"b": 2}}""", 1)]
    [InlineData("""{"a": null}""", """{"a": {"b": 2}}""", 2)]
    [InlineData("""{"a": [1]}""", """{"a": {"b": 2}}""", -1)]
    [InlineData("{}", "{}", 9)]
    public void The_first_layer_that_has_the_whole_path_answers(string overrides, string downloaded, int value)
    {
        using var host = new TestHost();
        var config = new RemoteConfig { DefaultValuesProvider = () => JObject.Parse("""{"a": {"b": 9}}""") };
        config.SetLocalOverrides(overrides);
        config.NewValuesFetched(JObject.Parse(downloaded));

        Assert.Equal(value, config.GetIntWithExplicitDefaultValue("a/b", -1));
    }

    /// <summary>
    /// The expected number comes first, then the JSON it is read from. Halves go to the even
    /// neighbour, so 2.5 gives 2 and 3.5 gives 4; 3000000000 does not fit an int and gives the
    /// default.
    /// </summary>
    [Theory]
    [InlineData("12", "\"12\"")]
    [InlineData("2", "2.5")]
    [InlineData("4", "3.5")]
    [InlineData("1", "true")]
    [InlineData("-1", "3000000000")]
    [InlineData("-1", "null")]
    [InlineData("-1", "{}")]
    [InlineData("-1", "\"many\"")]
    public void Values_are_converted_or_give_the_default(string number, string json)
    {
        using var host = new TestHost();
        var config = new RemoteConfig();
        config.SetLocalOverrides($$$"""{"a": {{{json}}}, "tree": {"a": {{{json}}}}}""");

        Assert.Equal(int.Parse(number, CultureInfo.InvariantCulture), config.GetIntWithExplicitDefaultValue("a", -1));
        Assert.Equal(int.Parse(number, CultureInfo.InvariantCulture), config.GetIntWithExplicitDefaultValue("tree/a", -1));
    }

    [Fact]
    public void Texts_and_flags_follow_their_own_rules()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var config = new RemoteConfig();
        config.SetLocalOverrides("""{"number": 12, "flag": " true ", "date": "2026-03-02T00:00:00Z", "tree": {"number": 12, "none": null}}""");

        // A number at the top level does not count as text and gives the default, while the same
        // number under a path becomes "12". A null under a path is an answer too and wins over the
        // default.
        Assert.Equal("x", config.GetStringWithExplicitDefaultValue("number", "x"));
        Assert.Equal("12", config.GetStringWithExplicitDefaultValue("tree/number", "x"));
        Assert.Null(config.GetStringWithExplicitDefaultValue("tree/none", "x"));
        Assert.Equal("2026-03-02T00:00:00Z", config.GetString("date"));
        Assert.True(config.GetBool("flag"));

        Assert.Null(config.Get<List<int>>("tree"));
        Assert.Contains("[KVQSDK][RemoteConfig] Failed to deserialize json object for key \"tree\"", host.Texts(LogKind.Error));
    }

    [Fact]
    public void Received_values_are_there_at_the_next_start()
    {
        using var host = new TestHost();
        host.Advance(0.1);
        SDK.RemoteConfig.NewValuesFetched(JObject.Parse("""{"speed": 3}"""));
        // A fetch that brings null must leave the saved 3 in place.
        SDK.RemoteConfig.NewValuesFetched(null);

        using var next = host.Restart();
        Assert.Equal(3, SDK.RemoteConfig.GetInt("speed"));
    }

    [Fact]
    public void Received_values_can_wait_until_they_are_applied()
    {
        using var host = new TestHost();
        host.Advance(0.1);
        var config = SDK.RemoteConfig;
        var heard = new List<string>();
        config.Fetched += () => heard.Add($"fetched {config.GetInt("speed")}");
        config.Updated += () => heard.Add($"updated {config.GetInt("speed")}");
        // Fetched is raised while the old value, 0, is still read, and Updated once 3 is in force.
        // The second ApplyFetchedValues finds nothing waiting and raises nothing.
        config.AutoApplyFetchedValues = false;

        config.NewValuesFetched(JObject.Parse("""{"speed": 3}"""));
        config.ApplyFetchedValues();
        config.ApplyFetchedValues();

        Assert.Equal(["fetched 0", "updated 3"], heard);
    }

    [Fact]
    public void Values_that_cannot_be_saved_are_applied_all_the_same()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var updates = 0;
        // The broken listener is added first, so the one update counted below shows that its
        // exception does not stop the next listener.
        SDK.RemoteConfig.Updated += () => throw new InvalidOperationException("broken listener");
        SDK.RemoteConfig.Updated += () => updates++;
        // A folder at the path of the file makes the save fail.
        Directory.CreateDirectory(SimpleStorage.Instance.FilePathForKey("KVQAnalytics/remote_config"));

        SDK.RemoteConfig.NewValuesFetched(JObject.Parse("""{"speed": 3}"""));

        Assert.Equal((1, 3), (updates, SDK.RemoteConfig.GetInt("speed")));
        Assert.True(SDK.RemoteConfig.FetchingTask.IsCompleted);
    }
}

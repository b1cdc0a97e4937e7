/*
 * Drives the client experiment selector through a full start, the time window for taking part and
 * the draw of variants. xUnit builds the class anew for each test case, so each one gets its own
 * TestHost with one frame already run, and disposes it afterwards.
 */
using Engine;
using Halvark;

namespace Tiles.Tests;

public class ClientExperimentTests : IDisposable
{
    readonly TestHost host = new();

    public ClientExperimentTests() => host.Frame(1);

    public void Dispose() => host.Dispose();

    [Fact]
    public void Every_experiment_is_dropped_at_the_start()
    {
        SDK.Stats.Init();
        // The saved experiment and the stored choice of 1 are what the start has to clear,
        // although this experiment's end date lies far ahead.
        SimpleStorage.Instance.Save("Client_Variant", Experiment(50, 50));
        host.App.Preferences.Set("Client_Variant", 1);
        var selector = ClientExperimentVariantSelector.Instance;
        var isLoaded = false;
        // Subscribed before the call, because the event has to be raised by the time
        // InitWithVariant returns.
        selector.VariantSelectorLoaded += () => isLoaded = true;

        selector.InitWithVariant();

        Assert.True(isLoaded);
        Assert.Null(selector.Variant);
        Assert.Equal("version_dropped", selector.Version);
        Assert.False(host.App.Preferences.Has("Client_Variant"));
    }

    /// <summary>
    /// Hours count from the moment of installation. A start or an end at exactly that moment shuts
    /// the player out, a duration of 0 is already over, and -1 sets no limit.
    /// </summary>
    [Theory]
    [InlineData(-1, 1, -1, true)]
    [InlineData(0, 1, -1, false)]
    [InlineData(-1, 0, -1, false)]
    [InlineData(-1, 1, 1, true)]
    [InlineData(-1, 1, 0, false)]
    public void Only_players_who_came_in_time_take_part(int startHours, int endHours, int durationHours, bool isAvailable)
    {
        var installed = host.App.Clock.GetUtcNow().UtcDateTime;
        PreferencesEx.SetDateTime("KVQ_Application_InstallDate", installed);

        Assert.Equal(isAvailable, ClientExperimentVariantSelector.IsExperimentAvailable(new()
        {
            AllocationStart = installed.AddHours(startHours),
            AllocationEnd = installed.AddHours(endHours),
            AllocationDurationHours = durationHours,
        }));
    }

    [Fact]
    public void Variants_are_drawn_by_their_share()
    {
        // Shares of -1 and 101 make a random draw certain: a can't be hit and b takes the whole
        // range.
        Assert.Equal("a = 0% b = 100% ", ClientExperimentVariantSelector.GetRandomisationStats(Experiment(-1, 101), 100));
        // These shares add up to 90 instead of 100, and then neither variant is drawn.
        Assert.Equal("a = 0% b = 0% ", ClientExperimentVariantSelector.GetRandomisationStats(Experiment(50, 40), 100));
        Assert.Null(ClientExperimentVariantSelector.GetRandomisationStats(null, 100));
    }

    static ClientExperimentConfig Experiment(float a, float b) => new()
    {
        Name = "Icons",
        AllocationDurationHours = -1,
        AllocationEnd = DateTime.MaxValue,
        Variants = [new() { Name = "a", Probability = a }, new() { Name = "b", Probability = b }],
    };
}

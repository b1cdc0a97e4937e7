/*
 * Checks that EventCounter keeps its counts in a file in the data folder, in a fixed binary form.
 * A new EventCounter stands for a later run, since it has only the file to go by. The tests also
 * cover an installation older than the counting and files that cannot be read.
 */
using Engine;

namespace Halvark.Tests;

public class EventCounterTests
{
    const string FileName = "kvq_analytics_event_counts";

    [Fact]
    public void Counts_are_kept()
    {
        using var first = new TestHost().StartPlatform();
        var counter = new EventCounter();
        for (var i = 0; i < 3; i++) counter.IncrementCount("Ölung");
        counter.SetEventCount("Win", 7);

        Assert.Equal(
            "010102000000" + "06C3966C756E67" + "0357696E" + "03000000" + "07000000",
            Convert.ToHexString(File.ReadAllBytes(Path.Combine(first.App.Files.DataFolder, FileName))));

        using var second = first.Restart();
        counter = new();
        counter.IncrementCount("Win");
        Assert.Equal((3, 8), (Count(counter, "Ölung"), Count(counter, "Win")));
    }

    /// <summary>What was counted before is not known, so a count from now on would be wrong.</summary>
    [Fact]
    public void An_installation_that_begins_to_count_with_an_update_counts_what_it_is_told_only()
    {
        using var first = new TestHost();
        // A version stored before the start makes this an update and not a new installation.
        first.App.Preferences.Set("KVQ_AppVersion", "0.1");
        first.StartPlatform();
        new EventCounter().IncrementCount("Win");

        using var second = first.Restart().StartPlatform();
        var counter = new EventCounter();
        counter.IncrementCount("Win");
        counter.SetEventCount("Ad", 4);
        counter.IncrementCount("Ad");

        Assert.Equal((0, 5), (Count(counter, "Win"), Count(counter, "Ad")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("010102000000")]
    [InlineData("0101FFFFFF7F")]
    [InlineData("010101000000" + "0357696E" + "0300")]
    public void A_damaged_file_is_set_aside(string hex)
    {
        using var host = new TestHost();
        var path = Path.Combine(host.App.Files.DataFolder, FileName);
        File.WriteAllBytes(path, Convert.FromHexString(hex));

        var counter = new EventCounter();
        counter.IncrementCount("Win");

        Assert.Equal(1, Count(new EventCounter(), "Win"));
        Assert.Equal(hex, Convert.ToHexString(File.ReadAllBytes(path + ".damaged")));
    }

    /// <summary>
    /// A name without a known count reads as 0.
    /// </summary>
    static int Count(EventCounter counter, string name) => counter.TryGetEventCount(name, out var count) ? count : 0;
}

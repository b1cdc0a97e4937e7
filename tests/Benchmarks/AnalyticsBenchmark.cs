/*
 * Logs 100,000 tap events against a simulated server, running one frame for every five, and checks
 * that the server got each number once and in order. It then prints the median time of a log call
 * and the size of the queue file after a restart.
 */
using System.Text;
using System.Text.RegularExpressions;
using Engine;
using Halvark;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Benchmarks;

/// <summary>The game tells of every tap, so an event must cost its frame next to nothing, and thousands must not pile up.</summary>
static partial class AnalyticsBenchmark
{
    const int EventsCount = 100_000;
    const int EventsPerFrame = 5;
    const string Server = "https://production.invalid/api/v4";

    public static void Run()
    {
        using var host = new TestHost();
        var received = new List<int>();
        host.Web.On("POST", Server + "/install_init", _ => WebAnswer.Received(200, """{"token": "t"}"""));
        host.Web.On("POST", Server + "/events/log", request =>
        {
            // One request may carry many events, so all tap numbers in the body are taken, in the
            // order they stand there.
            received.AddRange(TapNumber().Matches(Encoding.UTF8.GetString(request.Body!)).Select(match => int.Parse(match.Groups[1].ValueSpan)));
            return WebAnswer.Received(200, "{}");
        }, delay: 0.05);
        host.Start(new("Project", _ => new Platform()));

        var ticks = new long[EventsCount];
        for (var i = 0; i < EventsCount; i++)
        {
            var before = Stopwatch.GetTimestamp();
            LogTap(i);
            // Only the call is timed; the frame below stays outside the figure.
            ticks[i] = Stopwatch.GetTimestamp() - before;
            if (i % EventsPerFrame == 0) host.Frame(1 / 60.0);
        }

        // Gives the waiting events time to go out. A lost, doubled or reordered one then ends the
        // run with an exception.
        host.Advance(60);
        if (!received.SequenceEqual(Enumerable.Range(0, EventsCount))) throw new InvalidOperationException($"{received.Count} events came, or not in their order.");

        // Sorting puts the median in the middle, where a few slow calls hardly shift it.
        Array.Sort(ticks);
        Figures.Print("log an event", ticks[EventsCount / 2] * 1e6 / Stopwatch.Frequency, "us", 20);
        using var next = host.Restart();
        var file = new FileInfo(Path.Combine(host.App.Files.DataFolder, "kvq_analytics_binary_queue"));
        Figures.Print($"file of waiting events after {EventsCount}", file.Length / 1e3, "kB", 500);
    }

    static void LogTap(int number) => SDK.Analytics.LogEvent(
        "Screen_Interaction", "screen_element", "play", null, "Game_Screen", new() { ["tap"] = number, ["random_level"] = false, ["button_state"] = "available" });

    /// <summary>
    /// Matches the key that LogTap sets, with no space after the colon; JSON laid out otherwise
    /// would yield no numbers.
    /// </summary>
    [GeneratedRegex("\"tap\":([0-9]+)")]
    private static partial Regex TapNumber();

    sealed class Platform : IInstaller
    {
        public void Install(Container container)
        {
            SDK.Init();
        }
    }
}

/*
 * Starts the program five times and prints the median time to its first frame. Start gives each
 * run an empty data folder of its own, and its reader ends the program as soon as the announcement
 * is found.
 */
using System.Globalization;

namespace Benchmarks;

/// <summary>Starts the published program without a display, and reads from its log when it showed its first frame.</summary>
static class StartBenchmark
{
    const string Announcement = "First frame after ";

    public static void Run()
    {
        Published.Publish();
        var times = new double[5];
        for (var i = 0; i < times.Length; i++) times[i] = Start();
        Array.Sort(times);
        Figures.Print("first frame after the process start", times[times.Length / 2], "s", 1);
    }

    static double Start()
    {
        var folder = Directory.CreateTempSubdirectory();
        var time = double.NaN;
        try
        {
            Published.Run("dotnet", ["desktop/bin/publish/Desktop.dll"], new Dictionary<string, string>
            {
                ["SDL_VIDEO_DRIVER"] = "offscreen",
                ["SDL_AUDIO_DRIVER"] = "dummy",
                ["XDG_DATA_HOME"] = folder.FullName,
            }, Read);
        }
        finally
        {
            folder.Delete(recursive: true);
        }

        // Still not a number when the output ended without an announcement, which must not pass
        // for a time.
        return double.IsNaN(time) ? throw new InvalidOperationException("The program ended without a frame.") : time;

        bool Read(string line)
        {
            var at = line.IndexOf(Announcement, StringComparison.Ordinal);
            // Of "First frame after 0.84 s" the trimming leaves 0.84.
            if (at >= 0) time = double.Parse(line.AsSpan(at + Announcement.Length).TrimEnd("s "), CultureInfo.InvariantCulture);
            return at < 0;
        }
    }
}

using System.Diagnostics;
using System.Globalization;

namespace Benchmarks;

/// <summary>Starts the real program without a display, and reads from its log when it showed its first frame.</summary>
static class StartBenchmark
{
    const string Announcement = "First frame after ";

    public static void Run()
    {
        var times = new double[5];
        for (var i = 0; i < times.Length; i++) times[i] = Start();
        Array.Sort(times);
        Figures.Print("first frame after the process start", times[times.Length / 2], "s", 1);
    }

    static double Start()
    {
        var folder = Directory.CreateTempSubdirectory();
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Desktop"))
        {
            RedirectStandardOutput = true,
            Environment = { ["SDL_VIDEO_DRIVER"] = "offscreen", ["SDL_AUDIO_DRIVER"] = "dummy", ["XDG_DATA_HOME"] = folder.FullName },
        };
        using var program = Process.Start(start)!;
        try
        {
            while (program.StandardOutput.ReadLine() is { } line)
            {
                var at = line.IndexOf(Announcement, StringComparison.Ordinal);
                if (at >= 0) return double.Parse(line.AsSpan(at + Announcement.Length).TrimEnd("s "), CultureInfo.InvariantCulture);
            }

            throw new InvalidOperationException("The program ended without a frame.");
        }
        finally
        {
            program.Kill();
            program.WaitForExit();
            folder.Delete(recursive: true);
        }
    }
}

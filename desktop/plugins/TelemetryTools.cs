using Engine;
using Halvark;

namespace Desktop;

/// <summary>What the telemetry asks of the system. Times are real ones: the game's clock stands still within a frame.</summary>
sealed class TelemetryTools : IDesktopPlugin
{
    readonly Dictionary<string, long> traces = [];
    long resumedAt;

    public void Register(Plugins plugins)
    {
        App.Current.PauseChanged += isPaused =>
        {
            if (!isPaused) resumedAt = Environment.TickCount64;
        };
        plugins["com.halvark.telemetry.AndroidResumeTime"] = new()
        {
            ["setEnabled"] = _ => null,
            ["getTimeSinceActivityStarted"] = _ => (int)(Environment.TickCount64 - resumedAt),
        };

        // A desktop has fans.
        plugins["com.halvark.telemetry.AndroidThermalStatus"] = new() { ["getThermalStatus"] = _ => null };
        plugins["com.halvark.telemetry.AndroidPerformanceWrapper"] = new()
        {
            ["setEnabled"] = _ => null,
            ["startTrace"] = a => traces[(string)a[0]!] = Environment.TickCount64,
            ["stopTrace"] = a => Stop((string)a[0]!),
            ["setAttribute"] = a => Log($"{a[0]}: {a[1]} = {a[2]}"),
            ["setMetric"] = a => Log($"{a[0]}: {a[1]} = {a[2]}"),
        };
    }

    object? Stop(string name) => traces.Remove(name, out var start) ? Log($"{name}: {Environment.TickCount64 - start} ms") : null;

    static object? Log(string text)
    {
        Halvark.Logging.LoggerFactory.Default.GetLogger("Telemetry").Info?.Log(text);
        return null;
    }
}

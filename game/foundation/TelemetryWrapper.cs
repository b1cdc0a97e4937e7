using Engine;

namespace Tiles;

/// <summary>Until there is a service that measures, the time of loading goes to the log.</summary>
public sealed class TelemetryWrapper : ITelemetryWrapper
{
    bool isReported;

    public TelemetryWrapper() => Initialize();

    public bool WasInitialized { get; private set; }

    public void Initialize() => WasInitialized = true;

    public void ReportLoadTime()
    {
        if (!WasInitialized || isReported) return;
        isReported = true;
        Log.Info($"[Telemetry] Playable after {App.Current.Clock.Time:0.0} s");
    }
}

/*
 * Creates and starts its Telemetry in the constructor, so a later call to Initialize returns early
 * and makes no second one.
 */
using Halvark;

namespace Tiles;

public sealed class TelemetryWrapper : ITelemetryWrapper
{
    Telemetry? telemetry;

    public TelemetryWrapper() => Initialize();

    public bool WasInitialized => telemetry != null;

    public void Initialize()
    {
        if (WasInitialized) return;
        telemetry = new();
        telemetry.Initialize();
    }

    public void ReportLoadTime() => telemetry?.NotifyGameIsPlayable();
}

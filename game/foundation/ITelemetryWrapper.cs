namespace Tiles;

/// <summary>Measures how the game performs on its device.</summary>
public interface ITelemetryWrapper
{
    bool WasInitialized { get; }

    void Initialize();

    /// <summary>The game can be played now: loading has ended.</summary>
    void ReportLoadTime();
}

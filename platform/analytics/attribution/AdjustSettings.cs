namespace Halvark;

public sealed record AdjustSettings(string AppToken)
{
    public bool IsSandbox { get; init; }

    public string? ExternalDeviceId { get; init; }

    public bool IsVerbose { get; init; }

    public bool SendsInBackground { get; init; }

    public bool TracksPreinstalls { get; init; }

    /// <summary>Hears where the player came from, on the main thread.</summary>
    public required Action<AdjustAttribution> AttributionChanged { get; init; }

    /// <summary>How many seconds the first report waits for the player's answer about tracking.</summary>
    public int ConsentWaitingInterval { get; init; }

    public string? FacebookAppId { get; init; }

    public string? DefaultTracker { get; init; }
}

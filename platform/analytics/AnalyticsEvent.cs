namespace Halvark;

public sealed class AnalyticsEvent
{
    public required string Name { get; set; }

    /// <summary>Decide who handles the event.</summary>
    public IReadOnlyList<string> Categories { get; set; } = [];

    /// <summary>Read by those who pass the event on.</summary>
    public Dictionary<string, object?> Data { get; } = [];

    /// <summary>The event's own values.</summary>
    public Dictionary<string, object?> Payload { get; set; } = [];
}

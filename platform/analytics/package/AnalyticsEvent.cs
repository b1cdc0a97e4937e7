namespace Halvark;

/// <summary>An event on its way through the <see cref="AnalyticsPipeline"/>, whose handlers may change it.</summary>
public sealed class AnalyticsEvent
{
    public required string Name { get; set; }

    /// <summary>Decide who handles the event: see <see cref="EventCategories"/>.</summary>
    public IReadOnlyList<string> Categories { get; set; } = [];

    /// <summary>Where it will go. Filled when it is sent; preprocessors may take sinks out.</summary>
    public List<IAnalyticsSink> Sinks { get; } = [];

    /// <summary>Read by the sinks, for example "argument_type".</summary>
    public Dictionary<string, object?> Data { get; init; } = [];

    /// <summary>The event's own values.</summary>
    public Dictionary<string, object?> Payload { get; set; } = [];
}

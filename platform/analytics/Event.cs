using Newtonsoft.Json;

namespace Halvark;

/// <summary>Something that analytics hear of.</summary>
public readonly record struct Event
{
    public string Name { get; init; }

    public string? GameType { get; init; }

    public string? ScreenName { get; init; }

    /// <summary>What the event's main argument is, for example "reason".</summary>
    public string? ArgumentType { get; init; }

    public string? ArgumentValue { get; init; }

    public string? Subgame { get; init; }

    public Dictionary<string, object?>? Payload { get; init; }

    /// <summary>When it happened, for an event that is told later; null for now.</summary>
    [JsonIgnore]
    public DateTime? Time { get; init; }
}

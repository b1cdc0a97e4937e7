namespace Halvark;

public sealed record AdjustEvent(string Token)
{
    public IReadOnlyDictionary<string, string> Parameters { get; init; } = new Dictionary<string, string>();

    /// <summary>For purchases.</summary>
    public double? Revenue { get; init; }

    public string? Currency { get; init; }

    /// <summary>An event with the same one counts once.</summary>
    public string? DeduplicationId { get; init; }
}

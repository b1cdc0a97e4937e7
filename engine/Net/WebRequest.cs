namespace Engine;

public sealed record WebRequest(string Verb, string Url)
{
    public byte[]? Body { get; init; }

    public Dictionary<string, string> Headers { get; init; } = [];

    /// <summary>Seconds until the call is given up.</summary>
    public double Timeout { get; init; } = 60;
}

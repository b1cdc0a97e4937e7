namespace Engine;

public sealed record WebRequest(string Verb, string Url)
{
    public byte[]? Body { get; init; }

    public Dictionary<string, string> Headers { get; init; } = [];

    /// <summary>Seconds until the call is given up.</summary>
    public double Timeout { get; init; } = 60;

    /// <summary>A longer answer is a data error: without an end it would take all memory.</summary>
    public int MostBytes { get; init; } = 100 << 20;
}

/*
 * Pairs a key with a value for the server; JSON carries the value only inside the arguments, while
 * Value serves comparisons in the program.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>A fact about the player.</summary>
[JsonObject(MemberSerialization.OptIn)]
sealed class LiveOpsAttribute(string key, object? value)
{
    [JsonProperty("key")]
    public string Key => key;

    [JsonProperty("arguments")]
    public Dictionary<string, object?> Arguments { get; } = new() { ["value"] = value };

    public object? Value => value;
}

using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>Something that the player did, on its way to the server.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class TriggerRequest(string key, Dictionary<string, object?>? arguments)
{
    readonly TaskCompletionSource<bool> accepted = new();

    [JsonProperty("key")]
    public string Key => key;

    [JsonProperty("arguments")]
    public Dictionary<string, object?> Arguments { get; } = arguments ?? [];

    /// <summary>Ends when the server has accepted the trigger, which may be in a later run of the program.</summary>
    public Task Task => accepted.Task;

    internal void Complete() => accepted.TrySetResult(true);
}

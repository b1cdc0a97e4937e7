using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>A trigger that the server gives a meaning of its own.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class BaseTrigger(string name)
{
    [JsonProperty("name")]
    public string Name => name;

    [JsonProperty("arguments")]
    public Dictionary<string, object?> Arguments { get; private set; } = [];
}

using Newtonsoft.Json;

namespace Halvark.ProgressionEvents;

/// <summary>How far the player is with one level of an event.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LevelState
{
    [JsonProperty("completed")]
    public bool Completed { get; set; }

    /// <summary>The player has seen it being completed.</summary>
    [JsonProperty("animated")]
    public bool Animated { get; set; }
}

using Newtonsoft.Json;

namespace Tiles;

/// <summary>Whether the guided first game may start by itself, remote key "tutorial_ft".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class TutorialServerConfig
{
    [JsonProperty("enable")]
    public bool Enabled { get; set; } = true;
}

/*
 * Carries a single switch, which stays false unless the JSON sets "enable".
 */
using Newtonsoft.Json;

namespace Tiles;

/// <summary>Remote key "journal".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PolaroidsJournalConfig
{
    [JsonProperty("enable")]
    public bool Enabled { get; set; }
}

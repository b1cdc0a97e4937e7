/*
 * Reads the game's accounts with ad networks from JSON; serialization is opt-in, so a section or
 * key left out stays null.
 */
using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>The game's accounts with networks.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class MediationSettings
{
    [JsonProperty("liftoff")]
    public LiftoffSettings? Liftoff { get; init; }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class LiftoffSettings
    {
        [JsonProperty("android_app_id")]
        public string? AppId { get; init; }
    }
}

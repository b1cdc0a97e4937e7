using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark.Ads;

/// <summary>What two networks are told of the player, so that they can bid better.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PublisherSignalsSettings
{
    [JsonProperty("liftoff")]
    public Signals? Liftoff { get; init; }

    [JsonProperty("inmobi")]
    public Signals? InMobi { get; init; }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class Signals
    {
        /// <summary>Known to the server.</summary>
        [JsonProperty("server")]
        public Dictionary<string, JValue?>? Server { get; init; }

        /// <summary>The names of those that the game counts itself.</summary>
        [JsonProperty("client")]
        public IReadOnlyList<string>? Client { get; init; }
    }
}

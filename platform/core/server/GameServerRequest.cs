using Newtonsoft.Json;

namespace Halvark;

/// <summary>Base of all requests but the first one of a session.</summary>
public class GameServerRequest : RequestMessage
{
    /// <summary>Filled in by <see cref="GameServer"/>.</summary>
    [JsonProperty("token")]
    public string? Token { get; set; }
}

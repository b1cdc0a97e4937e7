using Newtonsoft.Json;

namespace Halvark;

/// <summary>Starts a session of an installation that has a token.</summary>
public sealed class InitCallRequest : BaseInitCallRequest
{
    [JsonProperty("token")]
    public string? Token { get; set; }
}

using Newtonsoft.Json;

namespace Halvark;

/// <summary>For products that came with a token of the server's.</summary>
sealed class SignedIntentRequest : IntentRequest
{
    [JsonProperty("intent_jwt")]
    public required string? IntentJWT { get; init; }

    [JsonProperty("config_ref")]
    public required string? ConfigRef { get; init; }
}

/*
 * Carries the store's receipt to the game server, which InApps3 asks again until it has decided.
 */
using Newtonsoft.Json;

namespace Halvark;

sealed class VerifyReceiptRequest : GameServerRequest
{
    [JsonProperty("receipt")]
    public required string? Receipt { get; init; }
}

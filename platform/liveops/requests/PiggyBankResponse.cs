/*
 * Wraps the piggy bank in the server's answer; null when absent.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn)]
sealed class PiggyBankResponse
{
    [JsonProperty("piggy_bank")]
    public PiggyBankModel? PiggyBank { get; init; }
}

using Newtonsoft.Json;

namespace Halvark;

/// <summary>One grant of a reward to the player.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class UserReward
{
    /// <summary>The grant's own id, by which it is consumed.</summary>
    [JsonProperty("user_reward_id")]
    public long Id { get; set; }

    /// <summary>0: not yet consumed.</summary>
    [JsonProperty("status")]
    public long Status { get; set; }

    [JsonProperty("reward")]
    public Reward? Reward { get; set; }

    [JsonProperty("product_id")]
    public int? ProductId { get; set; }

    [JsonProperty("source")]
    public string? Source { get; set; }

    /// <summary>The purchase behind the grant, if there is one.</summary>
    [JsonProperty("transaction_id")]
    public string? TransactionId { get; set; }

    [JsonProperty("metadata")]
    public Dictionary<string, object?>? Metadata { get; set; }

    /// <summary>A value as <typeparamref name="T"/>, or the type's default when it is missing or of another kind.</summary>
    public T? GetFromMetadata<T>(string key) => Metadata.Get<T>(key);
}

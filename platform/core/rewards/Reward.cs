using Newtonsoft.Json;

namespace Halvark;

/// <summary>Something granted to the player, as the server, level records and configurations describe it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Reward
{
    public const string TypeCoins = "coins";
    public const string TypeDisableAds = "remove_ads";
    public const string TypeBundle = "bundle";

    /// <summary>The reward's id.</summary>
    [JsonProperty("id")]
    public int Name { get; set; }

    [JsonProperty("reward_type")]
    public string? RewardType { get; set; }

    [JsonProperty("internal_id")]
    public string? InternalId { get; set; }

    [JsonProperty("quantity")]
    public long Quantity { get; set; }

    [JsonProperty("pre_discount_amount")]
    public long PrediscountAmount { get; set; }

    /// <summary>What a bundle or a chest contains.</summary>
    [JsonProperty("content")]
    public List<Reward>? Rewards { get; set => field = value?.FindAll(reward => reward is not null); }

    [JsonProperty("attributes")]
    public Dictionary<string, object?>? Attributes { get; set; }

    [JsonProperty("operation")]
    public RewardOperation? Operation { get; set; }

    /// <summary>An attribute as <typeparamref name="T"/>, or the type's default when it is missing or of another kind.</summary>
    public T? GetAttribute<T>(string key) => Attributes.Get<T>(key);
}

/*
 * Holds one level as it stands in JSON, where only the members marked with JsonProperty are read
 * or written. Validate replaces missing parts with defaults and logs each one, while
 * LevelConverter does its own checks and refuses a damaged record instead of repairing it.
 */
using Engine;
using Halvark;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>The record of one level, one line of a level pack.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LevelConfig
{
    [JsonProperty("id")]
    public int Id { get; set; }

    [JsonProperty("bank_id")]
    public int BankId { get; set; }

    [JsonProperty("name")]
    public string? Name { get; set; }

    [JsonProperty("content_hash")]
    public string? ContentHash { get; set; }

    [JsonProperty("type")]
    public string? Type { get; set; } = LevelType.Classic;

    /// <summary>When there are any, the board is dealt with one of them.</summary>
    [JsonProperty("seeds")]
    public int[]? Seeds { get; set; } = [];

    [JsonProperty("valid_for_use")]
    public bool IsValid { get; set; }

    [JsonProperty("position")]
    public int Position { get; set; }

    [JsonProperty("data")]
    public LevelLayoutConfig? LayoutConfig { get; set; } = new();

    [JsonProperty("rewards")]
    public Reward[]? Rewards { get; set; } = [];

    [JsonProperty("goals_schema")]
    public GoalsSchemaConfig? GoalsSchemaConfig { get; set; }

    [JsonProperty("tp_schema")]
    public TeleportingTilesSchemaConfig? TeleportingTilesSchemaConfig { get; set; }

    /// <summary>
    /// False for null as well as for an empty array, so it can be asked before Validate has run.
    /// </summary>
    public bool HasRewards => Rewards is { Length: > 0 };

    /// <summary>Repairs what is missing, for tools that go on working with the record.</summary>
    public void Validate()
    {
        // Catches null, empty and blank types only. An unknown name stays as it is, and
        // LevelConverter rejects it later.
        if (string.IsNullOrWhiteSpace(Type))
        {
            Report($"Invalid level type: {Type}");
            Type = LevelType.Classic;
        }

        if (LayoutConfig == null)
        {
            Report("LayoutData is null");
            LayoutConfig = new();
        }

        // Must follow the null check above, which guarantees a layout here, even if only a new,
        // empty one.
        LayoutConfig.Validate();

        if (Rewards == null)
        {
            Report("Rewards array is null");
            Rewards = [];
        }
    }

    /// <summary>
    /// Logs the exception without throwing it, so Validate goes on to the next repair.
    /// </summary>
    internal static void Report(string problem) => Log.Exception(new InvalidDataException(problem));
}

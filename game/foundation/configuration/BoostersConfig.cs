/*
 * Reads the booster sections from JSON and offers shortcuts that give null, instead of throwing,
 * when a parent section is missing.
 */
using Newtonsoft.Json;

namespace Tiles;

/// <summary>The pre-game boosters, remote key "pre_game_boosters". A section that is missing is not configured.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BoostersConfig : IValidatableConfig
{
    [JsonProperty("unlock_configs")]
    public BoosterUnlockersConfig? UnlockConfigs { get; set; }

    [JsonProperty("configs")]
    public InternalBoostersConfig? Configs { get; set; }

    public TransformBoosterConfig? TransformConfig => Configs?.TransformBoosterConfig;

    public TileDestructionBoosterConfig? TileDestructionConfig => Configs?.TileDestructionBoosterConfig;

    /// <summary>
    /// Null can mean an unknown type or a section that is not configured, and callers have to
    /// expect both.
    /// </summary>
    public BoosterUnlockConfig? GetUnlockConfig(string type) => type switch
    {
        BoosterConstants.BoosterTransform => UnlockConfigs?.TransformUnlockerConfig,
        BoosterConstants.BoosterDestruction => UnlockConfigs?.DestructionUnlockerConfig,
        _ => null,
    };

    /// <summary>
    /// There are no rules to check here, so a dry run and a real one both succeed.
    /// </summary>
    public ValidationResult Validate(bool dryRun) => ValidationResult.Success;
}

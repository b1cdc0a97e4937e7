/*
 * Holds the settings that weigh retries, power-ups and revives against each other, with the win
 * rate bands and the limits for the number of types. Besides the limits in the attributes, two
 * validation methods check values that depend on each other. They report a fault and also correct
 * the properties in place, so code that reads the settings should do so after validation.
 */
using Engine;
using Newtonsoft.Json;

namespace Tiles.ChapterManagement;

/// <summary>How the help that a player needed changes the difficulty of the next levels.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class DdaBasedOnUsageConfig : ValidatableConfig
{
    /// <summary>
    /// The five default weights add up to 1, so a configuration that names none of them passes
    /// ValidateTotalSum. Changing one default means balancing the others.
    /// </summary>
    public const float RetryDefaultWeight = 1;
    public const float PowerUpUndoDefaultWeight = 0;
    public const float PowerUpShuffleDefaultWeight = 0;
    public const float PowerUpMagicMatchDefaultWeight = 0;
    public const float ReviveDefaultWeight = 0;

    [JsonProperty("ranges")]
    public DifficultyConfig[]? DifficultyRanges { get; set; }

    [JsonProperty("prev_levels_amount")]
    [ValidatableInt(1, MinValue = 1)]
    public int PrevLevelsAmount { get; set; } = 1;

    /// <summary>
    /// Like the other weights, this is a share of the whole: when the five do not add up to 1,
    /// validation rescales it.
    /// </summary>
    [JsonProperty("retry_weight")]
    [ValidatableFloat(RetryDefaultWeight, MinValue = 0, MaxValue = 1)]
    public float RetryWeight { get; set; } = RetryDefaultWeight;

    [JsonProperty("powerup_undo_weight")]
    [ValidatableFloat(PowerUpUndoDefaultWeight, MinValue = 0, MaxValue = 1)]
    public float PowerUpUndoWeight { get; set; } = PowerUpUndoDefaultWeight;

    [JsonProperty("powerup_shuffle_weight")]
    [ValidatableFloat(PowerUpShuffleDefaultWeight, MinValue = 0, MaxValue = 1)]
    public float PowerUpShuffleWeight { get; set; } = PowerUpShuffleDefaultWeight;

    [JsonProperty("powerup_magicmatch_weight")]
    [ValidatableFloat(PowerUpMagicMatchDefaultWeight, MinValue = 0, MaxValue = 1)]
    public float PowerUpMagicMatchWeight { get; set; } = PowerUpMagicMatchDefaultWeight;

    [JsonProperty("revive_weight")]
    [ValidatableFloat(ReviveDefaultWeight, MinValue = 0, MaxValue = 1)]
    public float ReviveWeight { get; set; } = ReviveDefaultWeight;

    /// <summary>The usage of an earlier level that counts as the most painful.</summary>
    [JsonProperty("max_level_usage_prev")]
    [ValidatableFloat(1, MinValue = 0)]
    public float MaxLevelUsagePrev { get; set; }

    [JsonProperty("max_level_usage_current")]
    [ValidatableFloat(1, MinValue = 0)]
    public float MaxLevelUsageCurrent { get; set; }

    [JsonProperty("types_min")]
    [ValidatableInt(1, MinValue = 1)]
    public int TypesMin { get; set; }

    [JsonProperty("types_max")]
    [ValidatableInt(25, MinValue = 1)]
    public int TypesMax { get; set; } = 25;

    [ValidationMethod]
    void ValidateMinMaxTypes(Action<string> addErrorMessage)
    {
        // Equal limits are allowed and leave one possible number.
        if (TypesMax >= TypesMin) return;
        addErrorMessage("types_min is bigger than types_max");
        // The upper limit wins: 10 and 8 become 8 and 8.
        TypesMin = TypesMax;
    }

    [ValidationMethod]
    void ValidateTotalSum(Action<string> addErrorMessage)
    {
        var sum = RetryWeight + PowerUpUndoWeight + PowerUpShuffleWeight + PowerUpMagicMatchWeight + ReviveWeight;
        // Compared with a tolerance, because float sums such as those of tenths may miss 1 by a
        // rounding error.
        if (Numbers.Near(sum, 1)) return;
        addErrorMessage("Sum of weight isn't equal 1.");
        // With all weights at 0 there is nothing to scale, so retries get the whole weight, and
        // the sum of 1 keeps the divisions below from dividing by zero.
        if (Numbers.Near(sum, 0)) (RetryWeight, sum) = (1, 1);
        // Dividing by the same sum keeps the proportions: 0.5, 0.5 and 1 add up to 2 and become
        // 0.25, 0.25 and 0.5.
        RetryWeight /= sum;
        PowerUpUndoWeight /= sum;
        PowerUpShuffleWeight /= sum;
        PowerUpMagicMatchWeight /= sum;
        ReviveWeight /= sum;
    }
}

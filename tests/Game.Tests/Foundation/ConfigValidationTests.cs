/*
 * Feeds faulty and sound settings to the validation of the config classes and checks both the
 * messages and the repaired values. Most configs are read from JSON through Read, so the tests
 * also cover how JSON is laid over the defaults. Validate changes the config in place, which is
 * why the tests look at the object again after the call.
 */
using Halvark;
using Tiles.ChapterManagement;

namespace Tiles.Tests;

public class ConfigValidationTests
{
    /// <summary>
    /// Each row pairs a config with the exact messages in the order in which they must come. One
    /// config can gather several faults: 0 themes lie below the range of 1 to 100, and both flows
    /// of the same map are unknown or null, which makes three messages.
    /// </summary>
    public static TheoryData<ValidatableConfig, string[]> Faults => new()
    {
        {
            Read<MapConfig>("""{"themes_to_download_ahead":0,"reward_flow":"nowhere","ftue_after_level_one_flow":null}"""),
            [
                "'MapConfig.ThemesToDownloadAhead' does not belong to [1 - 100] range.",
                "Invalid reward_flow nowhere",
                "Invalid ftue_after_level_one_flow ",
            ]
        },
        {
            Read<DdaBasedOnUsageConfig>("""{"max_level_usage_prev":-1,"types_min":10,"types_max":5,"retry_weight":0.5,"revive_weight":0.25}"""),
            [
                "'DdaBasedOnUsageConfig.MaxLevelUsagePrev' does not belong to [0 - 3.402823E+38] range.",
                "types_min is bigger than types_max",
                "Sum of weight isn't equal 1.",
            ]
        },
        { Read<HapticFeedbackConfig>("""{"tile_tap":" "}"""), ["HapticFeedbackConfig.TileTapFeedback is null or consists only white spaces."] },
        { Read<PowerUpCtaConfig>("""{"powerup_magicmatch":{}}"""), ["PowerUpCtaConfig.Shuffle is null."] },
        { Read<SplashScreenConfig>("""{"duration_min":5,"duration_max":1}"""), ["Maximum splash screen duration can't be shorter than minimum duration"] },
        { Read<CoinsForWinsConfig>("""{"timer":16}"""), ["'CoinsForWinsConfig.Timer' does not belong to [1 - 15] range."] },
        { Read<DailyChallengeConfig>("""{"unlock_level":0}"""), ["'DailyChallengeConfig.UnlockLevel' does not belong to [0 - 2147483647] range."] },
        {
            Read<PowerUpUnlockersConfig>("""{"powerup_undo":{"level":0}}"""),
            [
                "powerup_undo unlocker data is invalid!",
                "'PowerUpUnlockerConfig.Level' does not belong to [1 - 2147483647] range.",
            ]
        },
    };

    /// <summary>
    /// The first validation has to report the faults and the second has to find none, which shows
    /// that the first one changed the values and didn't just complain.
    /// </summary>
    [Theory]
    [MemberData(nameof(Faults))]
    public void Every_fault_is_told_once_and_repaired(ValidatableConfig config, string[] messages)
    {
        var result = config.Validate(dryRun: false);

        // A fault counts as an error here even though it has been repaired by the time the result
        // comes back.
        Assert.Equal(ResultType.Error, result.Type);
        Assert.Equal(messages, result.Messages);
        // Compared by reference, so a config without faults has to return the shared Success
        // object and not an equal one.
        Assert.Same(ValidationResult.Success, config.Validate(dryRun: false));
    }

    /// <summary>
    /// Activator needs a parameterless constructor on each of these types. The values it leaves in
    /// place must pass as they are, or a game without server settings would report errors about its
    /// own defaults.
    /// </summary>
    [Theory]
    [InlineData(typeof(MapConfig))]
    [InlineData(typeof(SplashScreenConfig))]
    [InlineData(typeof(HapticFeedbackConfig))]
    [InlineData(typeof(PowerUpCtaConfig))]
    [InlineData(typeof(PowerUpUnlockersConfig))]
    [InlineData(typeof(DailyChallengeConfig))]
    [InlineData(typeof(CoinsForWinsConfig))]
    [InlineData(typeof(CoinsConfig))]
    [InlineData(typeof(PricesConfig))]
    [InlineData(typeof(LiveOpsEventsConfig))]
    public void Built_in_settings_are_valid(Type type) =>
        Assert.Same(ValidationResult.Success, ((IValidatableConfig)Activator.CreateInstance(type)!).Validate(dryRun: false));

    [Fact]
    public void A_dry_run_repairs_in_silence()
    {
        // 101 is one above the upper bound of 100.
        var config = new MapConfig { ThemesToDownloadAhead = 101 };

        // The fault that gives an error in a normal run gives Success here, yet the value is still
        // put back to its default. A dry run therefore changes the config too.
        Assert.Equal(ResultType.Success, config.Validate(dryRun: true).Type);
        Assert.Equal(MapConfig.ThemesToDownloadAheadDefault, config.ThemesToDownloadAhead);
    }

    /// <summary>
    /// An undo price of 0 becomes 10 and one of 5000 becomes 999, while 50 for a booster is within
    /// its range and stays. An item that is empty or null in the JSON still gets a price, here 100.
    /// </summary>
    [Theory]
    [InlineData("""{"powerup_undo":{"coins":0}}""", "powerup_undo", 10)]
    [InlineData("""{"powerup_undo":{"coins":5000}}""", "powerup_undo", 999)]
    [InlineData("""{"item_revive":{}}""", "item_revive", 100)]
    [InlineData("""{"item_revive":null}""", "item_revive", 100)]
    [InlineData("""{"booster_transform":{"coins":50}}""", "booster_transform", 50)]
    [InlineData("""{"booster_transform":{"coins":-1,"quantity":0}}""", "booster_transform", 90)]
    public void Prices_stay_in_their_range(string json, string item, int coins)
    {
        var prices = Read<PricesConfig>(json);
        prices.Validate(dryRun: false);

        Assert.Equal(coins, prices.GetPricesForItemType(item)["coins"]);
        // Boosters also carry a quantity. It has to be 1 both when the JSON leaves it out and when
        // it says 0.
        if (item.StartsWith("booster", StringComparison.Ordinal)) Assert.Equal(1, prices.GetPricesForItemType(item)["quantity"]);
    }

    [Fact]
    public void What_the_server_leaves_out_keeps_its_default()
    {
        // The JSON names just the level, so the 2 free power-ups can come only from the default
        // for this item.
        var undo = Read<PowerUpUnlockersConfig>("""{"powerup_undo":{"level":9}}""").GetUnlocker("powerup_undo");
        Assert.Equal((9, 2), (undo.Level, undo.FreePowerUpCount));

        // The same holds one object deeper: enabling the notification must not wipe its fallback
        // title.
        var reminder = Read<DailyChallengeConfig>("""{"new_dc_level_notification":{"enabled":true}}""").NewChallengeUnlockedNotification;
        Assert.Equal((true, "DC_Push_StartingNow_Title"), (reminder.IsEnabled, reminder.TitleLocalizationKeyFallback));
    }

    [Fact]
    public void Weights_are_scaled_to_one()
    {
        // Four weights of 0.5 add up to 2, so each is divided by 2 and becomes 0.25. The revive
        // weight stays 0.
        var config = new DdaBasedOnUsageConfig { RetryWeight = 0.5f, PowerUpUndoWeight = 0.5f, PowerUpShuffleWeight = 0.5f, PowerUpMagicMatchWeight = 0.5f };
        config.Validate(dryRun: false);
        Assert.Equal((0.25f, 0.25f, 0f), (config.RetryWeight, config.PowerUpMagicMatchWeight, config.ReviveWeight));

        // Scaling can't turn a weight of 0 into anything else, so the expected 1 shows that retry
        // takes the whole weight when there is nothing to scale.
        config = new() { RetryWeight = 0 };
        config.Validate(dryRun: false);
        Assert.Equal((1f, 0f), (config.RetryWeight, config.PowerUpUndoWeight));
    }

    static T Read<T>(string json) => JSON.Deserialize<T>(json)!;
}

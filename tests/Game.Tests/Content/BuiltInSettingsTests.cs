/*
 * Checks the built-in settings and the levels for trying out each kind of game. Each entry of
 * RemoteConfig.json is read into the type that the table names for its key and then validated, if
 * its type can do that. The second test asks the editor's provider for a level of each variation
 * and compares the kind it gets.
 */
using Engine;
using Halvark;
using Halvark.Ads;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tiles.Tests;

public class BuiltInSettingsTests
{
    /// <summary>
    /// By default the serializer ignores members that a type does not have. Here they are errors,
    /// so a misspelled setting is noticed.
    /// </summary>
    static readonly JsonSerializer strict = JsonSerializer.Create(new() { MissingMemberHandling = MissingMemberHandling.Error });

    /// <summary>
    /// Maps each key of the settings file to the type that reads it. A new setting needs an entry
    /// here, or the lookup throws; an entry whose key is not in the file goes unnoticed.
    /// </summary>
    static readonly Dictionary<string, Type> types = new()
    {
        [TileGameConfigConstants.KeyCoins] = typeof(CoinsConfig),
        [TileGameConfigConstants.KeyPrices] = typeof(PricesConfig),
        [TileGameConfigConstants.KeyDefaultReward] = typeof(Reward),
        [TileGameConfigConstants.KeyCoinsForWins] = typeof(CoinsForWinsConfig),
        [TileGameConfigConstants.KeyShop] = typeof(ShopConfig),
        [TileGameConfigConstants.KeyPowerUpUnlockConfigs] = typeof(PowerUpUnlockersConfig),
        [TileGameConfigConstants.KeyPowerUpTutorial] = typeof(PowerUpTutorialConfig),
        [TileGameConfigConstants.KeyCta] = typeof(PowerUpCtaConfig),
        [TileGameConfigConstants.KeyPregameBoosters] = typeof(BoostersConfig),
        [AdsConfig.RemoteConfigKey] = typeof(AdsConfig),
        [TileGameConfigConstants.KeySplashScreen] = typeof(SplashScreenConfig),
        [TileGameConfigConstants.KeyTutorialFt] = typeof(TutorialServerConfig),
        [TileGameConfigConstants.KeyTutorial2] = typeof(Tutorial2Config),
        [TileGameConfigConstants.KeyEnableTilesUnlockedOverlay] = typeof(bool),
        ["popups"] = typeof(Halvark.PopupTriggerConfig),
        ["notices"] = typeof(List<NoticeEntry>),
        [TileGameConfigConstants.KeyMap] = typeof(MapConfig),
        [TileGameConfigConstants.KeyLocalizationsConfig] = typeof(LocalizationsConfig),
        [TileGameConfigConstants.KeyDailyChallengeSettings] = typeof(DailyChallengeConfig),
        [TileGameConfigConstants.KeyPolaroidsJournalConfig] = typeof(PolaroidsJournalConfig),
        [TileGameConfigConstants.KeyCategorySet] = typeof(CategorySetConfig),
    };

    [Fact]
    public void Every_built_in_setting_is_known_and_needs_no_repair()
    {
        foreach (var (key, value) in JObject.Parse(ContentFiles.Read("RemoteConfig.json")))
        {
            var config = value!.ToObject(types[key], strict);
            // The key serves as the message, which tells the failing setting. Types without a
            // validation of their own, such as bool, are tested by the reading alone.
            if (config is IValidatableConfig validatable) Assert.True(ValidationResult.Success == validatable.Validate(dryRun: false), key);
        }
    }

    [Fact]
    public void There_is_a_level_of_each_kind_to_try_out()
    {
        using var host = new TestHost();
        host.Frame(0);
        var levels = new EditorLevelProviderFromAsset(TestLevels.Converter);

        foreach (var variation in LevelTypeVariation.AllTypes)
        {
            var level = levels.GetLevelByType(variation)!;
            Assert.True(level.IsValid);
            // The name of a variation is the level type, with _stacks added when at least one cell
            // of the level holds a stack. So a plain level returned for a stacked variation fails
            // here.
            Assert.Equal(variation, level.Type + (level.CustomDataStackTiles.StacksByCellPosition.Count > 0 ? "_stacks" : ""));
        }
    }
}

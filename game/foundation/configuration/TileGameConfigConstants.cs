/*
 * Gathers the strings under which settings are looked up, so that readers share one spelling. The
 * values in snake case name remote entries and must match the remote side letter for letter. The
 * values in Pascal case name local preferences, which TileGameConfig combines with the remote flag
 * of the same purpose. Renaming a constant is harmless to the lookup, but changing its value makes
 * it look for another entry.
 */
namespace Tiles;

/// <summary>The remote keys of the game, and the preferences that override some of them.</summary>
public static class TileGameConfigConstants
{
    /// <summary>
    /// Read through MinLevelNeeded, which offers 100 when the entry is missing. Numeric defaults
    /// are kept with the getters, not here.
    /// </summary>
    public const string KeyMinLevelsDownloaded = "min_levels_downloaded";
    public const string KeyFlowAfterSplashScreen = "flow_after_splash_screen";
    public const string KeyEnableDebugPlay = "enable_debug_play";
    /// <summary>
    /// A separate key from the remote one above, so that the local switch and the remote flag are
    /// stored apart.
    /// </summary>
    public const string KeyEnableDebugPlayOverride = "EnableDebugPlayOverride";
    public const string KeyEnableDebugAds = "enable_debug_ads";
    public const string KeyEnableDebugAdsOverride = "EnableDebugAdsOverride";
    public const string KeyEnablePlayEveryLevel = "enable_play_every_level";
    public const string KeyEnablePlayEveryLevelOverride = "EnablePlayEveryLevelOverride";
    public const string KeyEnableFreePowerUps = "enable_free_power_ups";
    /// <summary>
    /// The value lacks the suffix that the constant's name has. Adding it would make an already
    /// stored preference go unfound.
    /// </summary>
    public const string KeyEnableFreePowerUpsOverride = "EnableFreePowerUps";
    public const string KeyDisableMagicMatchCooldown = "disable_magic_match_cooldown";
    /// <summary>
    /// Here, too, the value has no suffix, unlike the first three override keys.
    /// </summary>
    public const string KeyDisableMagicMatchCooldownOverride = "DisableMagicMatchCooldown";
    public const string KeyPowerUpForADCount = "power_up_for_ad_count";
    /// <summary>
    /// The getter for this entry passes no default of its own, so a missing entry reads as 0.
    /// </summary>
    public const string KeyUnusedHandSpaceToCountRestartAsFailure = "unused_hand_space_to_count_restart_as_failure";
    public const string KeyPrivacyPolicyConfig = "privacy_policy_popup";
    public const string KeyAdConfig = "ov_ad_config";
    public const string KeyDifficultyAdjustmentConfig = "difficulty_adjustment";
    public const string KeyTutorial2 = "tutorial2";
    public const string KeyTutorialFt = "tutorial_ft";
    public const string KeyPowerUpTutorial = "power_up_tutorial";
    public const string KeyLocalizationsConfig = "localizations_config";
    public const string KeyHaptic = "haptic";
    public const string KeyCta = "cta";
    public const string KeyPowerUpUnlockConfigs = "power_up_unlock_configs";
    public const string KeyDefaultReward = "default_reward";
    /// <summary>
    /// The capital letter inside the value is part of the key and must stay.
    /// </summary>
    public const string KeyDefaultAppUpdateReward = "default_appUpdate_reward";
    public const string KeyDailyChallengeSettings = "daily_challenge_settings";
    public const string KeyOneSignalTags = "one_signal_tags";
    public const string KeySplashScreen = "splash_screen";
    public const string KeyMap = "map";
    public const string KeyShop = "shop";
    /// <summary>
    /// Singular in the value but plural in the constant's name; the value is what counts for the
    /// lookup.
    /// </summary>
    public const string KeyEnableRVsForRevives = "enable_rv_for_revive";
    public const string KeyZendeskSupportAvailable = "zendesk_support_available";
    public const string KeyPolaroidsJournalConfig = "journal";
    public const string KeyCategorySet = "category_set";
    public const string KeyCoins = "coins";
    public const string KeyPrices = "prices";
    public const string KeyCoinsForWins = "coins_for_wins";
    /// <summary>
    /// Not a top-level entry in PricesConfig, but a key inside a booster's price table, next to the
    /// coins.
    /// </summary>
    public const string KeyQuantity = "quantity";
    public const string KeyMistplayTrackPlaytimeIos = "mistplay_track_playtime_ios";
    /// <summary>
    /// Read anew on each access by TileGameConfig, not cached by UpdateConfig.
    /// </summary>
    public const string KeyClientExperiment = "client_experiment";
    public const string KeyPregameBoosters = "pre_game_boosters";
    public const string KeyEnableTilesUnlockedOverlay = "tiles_unlocked_overlay";
    /// <summary>
    /// Its getter offers 15 when the entry is missing.
    /// </summary>
    public const string KeyGoldenTilesUnlockLevel = "golden_tiles_unlock_level";
    public const string KeyLiveOpsEvents = "liveops_events";
}

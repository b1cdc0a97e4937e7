/*
 * Gives the rest of the game static access to its remote settings. Setting objects are cached by
 * type in a shared state: UpdateConfig reads, stores and in part validates them, once from the
 * constructor and again whenever the remote source reports an update. Numbers, flags and texts are
 * not cached but fetched from the remote source on each access, which needs an instance to exist.
 * Some flags can also be switched on by a local preference.
 */
using Engine;
using Halvark;
using static Tiles.TileGameConfigConstants;

namespace Tiles;

/// <summary>
/// The remote settings of the game. Objects are read at the start and after every remote update;
/// numbers, flags and texts whenever somebody asks.
/// </summary>
public sealed class TileGameConfig
{
    readonly IRemoteConfig remoteConfig;

    public TileGameConfig(IRemoteConfig remoteConfig)
    {
        this.remoteConfig = remoteConfig;
        // Static getters that use Remote throw until this is set, so it comes before the first
        // read.
        Shared.Instance = this;
        remoteConfig.SubscribeUpdateHandler(UpdateConfig);
        // The subscription covers later updates; this call does the first read.
        UpdateConfig();
    }

    public static TileGameConfig? Instance
    {
        get
        {
            // Logs and returns null when there is no instance, whereas Remote throws. Callers of
            // this property must check for null.
            if (Shared.Instance == null) Log.Error("TileGameConfig has not been created yet!");
            return Shared.Instance;
        }
    }

    /// <summary>Given in place of a reward that cannot be resolved.</summary>
    public static Reward DefaultReward { get => Get<Reward>(); set => Set(value); }

    /// <summary>
    /// Built once when the class is initialised; UpdateConfig does not rebuild the list.
    /// </summary>
    public static IReadOnlyList<Reward> DefaultAppUpdateReward { get; } = [RewardExtensions.DefaultReward];

    public static Tutorial2Config Tutorial2Config { get => Get<Tutorial2Config>(); set => Set(value); }

    public static TutorialServerConfig TutorialServerConfig { get => Get<TutorialServerConfig>(); set => Set(value); }

    public static PowerUpUnlockersConfig PowerUpUnlockers { get => Get<PowerUpUnlockersConfig>(); set => Set(value); }

    public static PowerUpCtaConfig PowerUpCtaConfig { get => Get<PowerUpCtaConfig>(); set => Set(value); }

    public static PowerUpTutorialConfig PowerUpTutorialConfig { get => Get<PowerUpTutorialConfig>(); set => Set(value); }

    public static BoostersConfig BoostersConfig { get => Get<BoostersConfig>(); set => Set(value); }

    public static DailyChallengeConfig DailyChallengeConfig { get => Get<DailyChallengeConfig>(); set => Set(value); }

    public static LocalizationsConfig LocalizationsConfig { get => Get<LocalizationsConfig>(); set => Set(value); }

    public static HapticFeedbackConfig HapticFeedbackConfig { get => Get<HapticFeedbackConfig>(); set => Set(value); }

    public static MapConfig MapConfig { get => Get<MapConfig>(); set => Set(value); }

    public static SplashScreenConfig SplashScreenConfig { get => Get<SplashScreenConfig>(); set => Set(value); }

    public static TileAdConfig TileAdConfig { get => Get<TileAdConfig>(); set => Set(value); }

    public static DifficultyAdjustmentConfig DifficultyAdjustmentConfig { get => Get<DifficultyAdjustmentConfig>(); set => Set(value); }

    public static PolaroidsJournalConfig PolaroidsJournalConfig { get => Get<PolaroidsJournalConfig>(); set => Set(value); }

    public static CategorySetConfig CategorySetConfig { get => Get<CategorySetConfig>(); set => Set(value); }

    public static PrivacyPolicyConfig PrivacyPolicyConfig { get => Get<PrivacyPolicyConfig>(); set => Set(value); }

    /// <summary>
    /// Cached under the list type itself. When the remote key is missing, this is an empty list and
    /// not null.
    /// </summary>
    public static List<OneSignalTag> OneSignalTags { get => Get<List<OneSignalTag>>(); set => Set(value); }

    public static CoinsForWinsConfig CoinsForWinsConfig { get => Get<CoinsForWinsConfig>(); set => Set(value); }

    /// <summary>
    /// The 15 is the value to use when the remote source has none.
    /// </summary>
    public static int GoldenTilesUnlockLevel => Remote.GetIntWithExplicitDefaultValue(KeyGoldenTilesUnlockLevel, 15);

    /// <summary>How many levels ahead of the player are downloaded.</summary>
    public static int MinLevelNeeded => Remote.GetIntWithExplicitDefaultValue(KeyMinLevelsDownloaded, 100);

    public static int PowerUpForAdCount => Remote.GetIntWithExplicitDefaultValue(KeyPowerUpForADCount, 1);

    /// <summary>
    /// No default is given here, so TileRemoteConfig falls back to 0.
    /// </summary>
    public static int EmptyHandCountToCountAsFailure => Remote.GetInt(KeyUnusedHandSpaceToCountRestartAsFailure);

    public static string? FlowAfterFirstSplashScreen => Remote.GetString(KeyFlowAfterSplashScreen);

    /// <summary>
    /// The override can switch the flag on but not off: when it is false, the remote value decides.
    /// When it is true, the remote source is not asked. The next four flags work the same way.
    /// </summary>
    public static bool EnableDebugPlay => EnableDebugPlayOverride || Remote.GetBool(KeyEnableDebugPlay);

    public static bool EnableDebugAds => EnableDebugAdsOverride || Remote.GetBool(KeyEnableDebugAds);

    public static bool EnablePlayEveryLevel => EnablePlayEveryLevelOverride || Remote.GetBool(KeyEnablePlayEveryLevel);

    public static bool EnableFreePowerUps => EnableFreePowerUpsOverride || Remote.GetBool(KeyEnableFreePowerUps);

    public static bool DisableMagicMatchCooldown => DisableMagicMatchCooldownOverride || Remote.GetBool(KeyDisableMagicMatchCooldown);

    public static bool EnableTilesUnlockedOverlay => Remote.GetBool(KeyEnableTilesUnlockedOverlay);

    public static bool EnableRVsForRevives => Remote.GetBool(KeyEnableRVsForRevives);

    public static bool SupportDeskAvailable => Remote.GetBool(KeyZendeskSupportAvailable);

    public static bool IsMistplayTrackPlaytimeIosEnabled => Remote.GetBool(KeyMistplayTrackPlaytimeIos);

    /// <summary>
    /// Unlike the cached objects, this is fetched on each access and may be null.
    /// </summary>
    public static ClientExperimentDisableConfig? ClientExperimentDisableConfig =>
        Remote.GetObject<ClientExperimentDisableConfig>(KeyClientExperiment);

    /// <summary>
    /// Hands out the preference object, not its current value, so a caller can hold on to it. The
    /// same goes for the four below.
    /// </summary>
    public static PreferenceValueBool EnableDebugPlayOverride => Shared.EnableDebugPlay;

    public static PreferenceValueBool EnableDebugAdsOverride => Shared.EnableDebugAds;

    public static PreferenceValueBool EnablePlayEveryLevelOverride => Shared.EnablePlayEveryLevel;

    public static PreferenceValueBool EnableFreePowerUpsOverride => Shared.EnableFreePowerUps;

    public static PreferenceValueBool DisableMagicMatchCooldownOverride => Shared.DisableMagicMatchCooldown;

    /// <summary>
    /// Set and Get fetch the state separately, so this code relies on App.Share giving back the
    /// same object each time.
    /// </summary>
    static SharedState Shared => App.Share<SharedState>();

    static IRemoteConfig Remote => Shared.Instance?.remoteConfig ?? throw new InvalidOperationException("TileGameConfig has not been created yet!");

    /// <summary>
    /// The check for an empty name is needed: with no remote object the id is null, and a null name
    /// would compare equal to it and count as disabled. The comparison is case-sensitive.
    /// </summary>
    public static bool ShouldDisableClientExperiment(string? experimentName) =>
        !string.IsNullOrEmpty(experimentName) && ClientExperimentDisableConfig?.DisableExperimentId == experimentName;

    /// <summary>
    /// Replaces each cached object with a newly read one. Code that keeps a reference from before
    /// an update still sees the old settings, so read the property again when current values
    /// matter.
    /// </summary>
    public void UpdateConfig()
    {
        var defaultReward = GetObject<Reward>(KeyDefaultReward);
        // GetObject does not return null, so the check has an instance to work on. A reward that
        // fails it gives way to the one built into the client.
        DefaultReward = defaultReward.IsValid() ? defaultReward : RewardExtensions.ClientDefaultReward;
        Tutorial2Config = GetObject<Tutorial2Config>(KeyTutorial2);
        TutorialServerConfig = GetObject<TutorialServerConfig>(KeyTutorialFt);
        PowerUpUnlockers = GetObject<PowerUpUnlockersConfig>(KeyPowerUpUnlockConfigs);
        // Validates through the property after storing, so repairs land in the very object that
        // readers receive. The other validated sections follow the same order.
        PowerUpUnlockers.Validate(dryRun: false);
        PowerUpCtaConfig = GetObject<PowerUpCtaConfig>(KeyCta);
        PowerUpCtaConfig.Validate(dryRun: false);
        PowerUpTutorialConfig = GetObject<PowerUpTutorialConfig>(KeyPowerUpTutorial);
        BoostersConfig = GetObject<BoostersConfig>(KeyPregameBoosters);
        BoostersConfig.Validate(dryRun: false);
        DailyChallengeConfig = GetObject<DailyChallengeConfig>(KeyDailyChallengeSettings);
        DailyChallengeConfig.Validate();
        LocalizationsConfig = GetObject<LocalizationsConfig>(KeyLocalizationsConfig);
        HapticFeedbackConfig = GetObject<HapticFeedbackConfig>(KeyHaptic);
        // The one call here that passes dryRun: true.
        HapticFeedbackConfig.Validate(dryRun: true);
        MapConfig = GetObject<MapConfig>(KeyMap);
        MapConfig.Validate(dryRun: false);
        SplashScreenConfig = GetObject<SplashScreenConfig>(KeySplashScreen);
        SplashScreenConfig.Validate(dryRun: false);
        TileAdConfig = GetObject<TileAdConfig>(KeyAdConfig);
        DifficultyAdjustmentConfig = GetObject<DifficultyAdjustmentConfig>(KeyDifficultyAdjustmentConfig);
        PolaroidsJournalConfig = GetObject<PolaroidsJournalConfig>(KeyPolaroidsJournalConfig);
        CategorySetConfig = GetObject<CategorySetConfig>(KeyCategorySet);
        PrivacyPolicyConfig = GetObject<PrivacyPolicyConfig>(KeyPrivacyPolicyConfig);
        OneSignalTags = GetObject<List<OneSignalTag>>(KeyOneSignalTags);
        CoinsForWinsConfig = GetObject<CoinsForWinsConfig>(KeyCoinsForWins);
        CoinsForWinsConfig.Validate(dryRun: false);
    }

    /// <summary>
    /// A missing object becomes a new one with its built-in values. For PowerUpCtaConfig that
    /// includes both sections, because they are emptied during deserialization alone.
    /// </summary>
    T GetObject<T>(string key) where T : class, new() => remoteConfig.GetObject<T>(key) ?? new();

    static T Get<T>() where T : class, new()
    {
        // A type asked for before UpdateConfig has stored it gets a default object. It is stored
        // too, so that repeated reads return the same instance until Set replaces it.
        if (!Shared.Objects.TryGetValue(typeof(T), out var config)) Shared.Objects[typeof(T)] = config = new T();
        return (T)config;
    }

    /// <summary>
    /// The key is the declared type, which Get uses as well, so its cast holds. There is one slot
    /// per type: a second setting of the same type would overwrite the first.
    /// </summary>
    static void Set<T>(T config) where T : class => Shared.Objects[typeof(T)] = config;

    /// <summary>
    /// Bundles what the static members share: the current instance, the cached objects and the
    /// override preferences.
    /// </summary>
    sealed class SharedState
    {
        public TileGameConfig? Instance { get; set; }

        /// <summary>
        /// Each value must be an instance of its key type, because Get casts without checking.
        /// </summary>
        public Dictionary<Type, object> Objects { get; } = [];

        public PreferenceValueBool EnableDebugPlay { get; } = new(KeyEnableDebugPlayOverride);

        public PreferenceValueBool EnableDebugAds { get; } = new(KeyEnableDebugAdsOverride);

        public PreferenceValueBool EnablePlayEveryLevel { get; } = new(KeyEnablePlayEveryLevelOverride);

        public PreferenceValueBool EnableFreePowerUps { get; } = new(KeyEnableFreePowerUpsOverride);

        public PreferenceValueBool DisableMagicMatchCooldown { get; } = new(KeyDisableMagicMatchCooldownOverride);
    }
}

/*
 * Passes the player's progress, coins, language and experiments to LiveOps as attributes, and
 * fires triggers when games or map views are counted. The constructor subscribes to the sources;
 * Init then starts the client, sends the first coin balance and follows later changes. The two
 * load methods wait for that start, but only for a limited time. The answer to the game server's
 * init call brings the user id and the test ids.
 */
using Engine;
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>Tells the live-ops server who plays and how, and fetches its events and its catalogue.</summary>
public sealed class LiveOpsManager : ILiveOpsManager, IDisposable
{
    /// <summary>
    /// The longest that a load waits for the client's start; after that it asks the server anyway.
    /// </summary>
    const double InitialisationSeconds = 3;
    const string AttributesKey = "liveops_attributes";

    readonly LiveOps liveOps;
    readonly Records records;
    readonly ITileGameChapterLevelManager chapterLevelManager;
    readonly GameModel gameModel;
    readonly GameStatsProvider statsProvider;
    readonly IGameServer gameServer;
    readonly IInventory inventory;
    readonly PreferenceValueBool hasWatchedRewardedVideo = new("liveops_rewarded_video_watched");
    /// <summary>
    /// Completed from the outset, so a load that comes before Init does not wait at all.
    /// </summary>
    Task initialisation = Task.CompletedTask;
    /// <summary>
    /// The latest values from the handlers, kept because Trigger sends all of them whichever one
    /// has changed.
    /// </summary>
    int coinBalance, sessionCounter, mapViewsCounter;

    public LiveOpsManager(
        LiveOps liveOps,
        Records records,
        ITileGameChapterLevelManager chapterLevelManager,
        GameModel gameModel,
        GameStatsProvider statsProvider,
        LanguageSelector languageSelector,
        IGameServer gameServer,
        IInventory inventory,
        ITileGameAdManager adManager)
    {
        (this.liveOps, this.records, this.chapterLevelManager, this.gameModel) = (liveOps, records, chapterLevelManager, gameModel);
        (this.statsProvider, this.gameServer, this.inventory) = (statsProvider, gameServer, inventory);
        // The chapter follows from the level, so both are sent together.
        records.MaxLevelNumberWonChanged += (_, level) =>
        {
            liveOps.SetAttribute(LiveOpsAttributes.Level, level);
            SetChapter(level);
        };
        gameServer.RegisterInitCallHandler(OnInitCallCompleted);
        languageSelector.LanguageChanged += code => liveOps.SetAttribute(LiveOpsAttributes.Language, code);
        statsProvider.NumberOfPlaysChanged += OnNumberOfPlaysChanged;
        statsProvider.SessionGamesPlayedChanged += count =>
        {
            // Stored before the trigger is fired, since Trigger reads the field; the map views
            // below keep the same order.
            sessionCounter = count;
            Trigger(LiveOpsTriggers.GameStart);
        };
        statsProvider.NumberSagaMapOpenedPerSessionChanged += count =>
        {
            mapViewsCounter = count;
            Trigger(LiveOpsTriggers.GameView);
        };
        // Until the chapters are loaded SetChapter sends nothing, so it is called again here with
        // the level reached so far.
        chapterLevelManager.ChaptersConfigLoaded += () => SetChapter(records.MaxLevelNumberWon);
        adManager.RewardedAdWatched += watchedUntilEnd =>
        {
            // Set once and not cleared here: one video watched to its end counts from then on, an
            // aborted one does not.
            if (watchedUntilEnd) hasWatchedRewardedVideo.Value = true;
        };
    }

    /// <summary>For the testers.</summary>
    public static event Action? EnableLiveOpsLogsChanged
    {
        // Handlers are held by the shared Logs and not by a manager, which is why Dispose has to
        // take its own away.
        add => App.Share<Logs>().Changed += value;
        remove => App.Share<Logs>().Changed -= value;
    }

    public static bool EnableLiveOpsLogs
    {
        get => App.Share<Logs>().Enabled;
        set => App.Share<Logs>().Set(value);
    }

    public int[]? AbVariantsIds { get; private set; }

    public int CurrentSagaLevel => records.MaxMapLevelUnlocked;

    public void Init(TileGameApplication application)
    {
        // The stored choice is applied before the client starts, so that it holds during the start
        // too.
        SetLiveOpsLogsEnabled();
        EnableLiveOpsLogsChanged += SetLiveOpsLogsEnabled;
        application.ApplicationStarted += OnApplicationStarted;
        initialisation = liveOps.Init(gameServer.InstallId);
        ClientExperimentVariantSelector.Instance.VariantSelectorLoaded += SetClientVariant;
        SetClientVariantWhenKnown().Forget();
        // The subscription is for changes, so the balance at the start is passed on by hand.
        OnCoinsChanged(inventory.GetItemCount(InventoryItemIds.Coins), 0);
        inventory.SubscribeCountChangedHandler(InventoryItemIds.Coins, OnCoinsChanged);
    }

    public void Dispose() => EnableLiveOpsLogsChanged -= SetLiveOpsLogsEnabled;

    public async Task<EventsCurrentResponse?> LoadLiveOpsEvents()
    {
        await WaitForInitialisation();
        return await liveOps.LoadEvents();
    }

    public async Task<Shop?> LoadLiveOpsShopCatalog()
    {
        await WaitForInitialisation();
        var result = await liveOps.LoadShopAsync();
        // A failed request gives null, whatever shop came with it.
        return result.RequestWasSuccessful ? result.Shop : null;
    }

    /// <summary>A server that does not answer holds the game up for a moment only.</summary>
    Task WaitForInitialisation() => Task.WhenAny(initialisation, Wait.Seconds(InitialisationSeconds).AsTask());

    void SetLiveOpsLogsEnabled() => liveOps.DebugLogsEnabled = EnableLiveOpsLogs;

    void OnCoinsChanged(int count, int previous)
    {
        coinBalance = count;
        liveOps.SetAttribute(LiveOpsAttributes.CurrentBalance, count);
    }

    /// <summary>
    /// Once the init call is processed the attribute is sent even without a variant, as null;
    /// SetClientVariant sends it only when there is one.
    /// </summary>
    async Task SetClientVariantWhenKnown()
    {
        await ClientExperimentVariantSelector.Instance.InitCallProcessed;
        liveOps.SetAttribute(LiveOpsAttributes.ClientVariant, ClientExperimentVariantSelector.Instance.Variant?.Name);
    }

    void SetClientVariant()
    {
        if (ClientExperimentVariantSelector.Instance.Variant is { } variant) liveOps.SetAttribute(LiveOpsAttributes.ClientVariant, variant.Name);
    }

    /// <summary>Chapters count from 1.</summary>
    void SetChapter(int level)
    {
        // Indices count from 0, so index 0 is sent as chapter 1. Without a configuration, or with
        // a negative index, the attribute keeps its last value.
        if (chapterLevelManager.ChaptersConfig?.GetChapterIndexForLevel(level) is { } index and >= 0)
            liveOps.SetAttribute(LiveOpsAttributes.Chapter, index + 1);
    }

    /// <summary>
    /// On the saga map each known level type has its own attribute; in the daily challenge the type
    /// is ignored. Anything else yields null and is not sent.
    /// </summary>
    void OnNumberOfPlaysChanged(string levelType, int count)
    {
        var attribute = gameModel.TypeHelper?.GameType switch
        {
            GameType.SagaMap => levelType switch
            {
                LevelType.Classic => LiveOpsAttributes.LifetimeGamesClassic,
                LevelType.Goals => LiveOpsAttributes.LifetimeGamesGoals,
                LevelType.Match4 => LiveOpsAttributes.LifetimeGameMatch4,
                LevelType.TeleportingTiles => LiveOpsAttributes.LifetimeGameTeleporting,
                _ => null,
            },
            GameType.DailyChallenge => LiveOpsAttributes.LifetimeGameDailyChallenge,
            _ => null,
        };
        if (attribute != null) liveOps.SetAttribute(attribute, count);
    }

    /// <summary>
    /// The watched video goes out as 1 or 0, and losses and level are read afresh at each call.
    /// </summary>
    void Trigger(string name) => liveOps.Trigger(name, new()
    {
        ["session_games_counter"] = sessionCounter,
        ["consec_losses"] = statsProvider.ConsecutiveLosses,
        ["coin_balance"] = coinBalance,
        ["current_saga_level"] = CurrentSagaLevel,
        ["watched_rv_in_lt"] = hasWatchedRewardedVideo ? 1 : 0,
        ["map_views_counter"] = mapViewsCounter,
    });

    void OnInitCallCompleted(InitCallResponse? response)
    {
        // Comes before the checks, so the id is set even when the settings are missing; without a
        // response it is set to null.
        liveOps.SetUserId(response?.Account?.PublicId);
        // On a missing or unreadable setting AbVariantsIds stays as it was, which is null until a
        // first good answer.
        if (response?.Configs == null || response.Settings?[AttributesKey] is not { } settings) return;
        if (JSON.DeserializeWithExplicitDefaultValue<LiveOpsAttributesConfig?>($"{settings}", null) is not { } config) return;
        AbVariantsIds = config.AbVariantsIds;
        liveOps.SetAttribute(LiveOpsAttributes.GsExperimentVariant, AbVariantsIds);
    }

    void OnApplicationStarted()
    {
        // Saved between runs, so the install trigger is fired at the first start only, ahead of
        // the open trigger that comes at every start.
        var isInstalled = new PreferenceValueBool("liveops_installed");
        if (!isInstalled)
        {
            liveOps.Trigger(new AppInstallTrigger((int)new DateTimeOffset(SDK.Stats.InstallDate).ToUnixTimeSeconds()));
            isInstalled.Value = true;
        }

        liveOps.Trigger(new AppOpenTrigger());
    }

    sealed class Logs
    {
        public event Action? Changed;

        public PreferenceValueBool Enabled { get; } = new("LiveOps_Enable_Logs", false, forceSave: true);

        public void Set(bool value)
        {
            // Setting the same value again raises no event.
            if (value == Enabled) return;
            // Stored before the event is raised, because SetLiveOpsLogsEnabled reads the value
            // back from here.
            Enabled.Value = value;
            Changed?.Invoke();
        }
    }
}

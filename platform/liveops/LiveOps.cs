using Engine;
using Halvark.Logging;

namespace Halvark.LiveOpsClient;

/// <summary>
/// The maker's live-ops server as the game sees it: it is told about the player and what the player does, and sends the
/// catalogue of the shop, events and offers.
/// </summary>
public sealed class LiveOps
{
    readonly LiveOpsLogs logs = new();
    readonly ILogger logger;
    readonly LiveOpsUser user;
    readonly InitRequestHandler initialisation;
    readonly TriggerRequestHandler triggers;
    readonly ShopLoader shopLoader;
    readonly EventsXLoader eventsLoader;
    readonly CreativeContainer creatives;
    readonly PiggyBankLoader piggyBankLoader;

    public LiveOps()
    {
        var config = LiveOpsConfig.Load();
        var client = new EngineHttpClient(Uri.TryCreate(config.LiveOpsUrl, UriKind.Absolute, out var url) ? url : null, logs);
        logger = logs.For();
        user = new(logs);
        var requests = new LiveOpsRequestCreator(user, config.AppId);
        initialisation = new(client, requests, user, logs);
        triggers = new(client, requests, user, initialisation.RequestToken);
        shopLoader = new(new(client, requests, user, logs, initialisation.RequestToken, triggers.RequestToken), initialisation.RequestToken, user, logs);
        var eventsCache = new FileDataCache<EventsCurrentResponse>("eventsX", logs);
        eventsLoader = new(new(client, requests, eventsCache, initialisation.RequestToken), eventsCache, initialisation.RequestToken, logs);

        App.Share<PopupTypes>();
        var processor = new CreativeProcessor(this, logs);
        creatives = new(processor, ForCampaign);
        creatives.CreativeReceived += Receive;
        LastingCreativeLoader = new(processor, ForCampaign);
        piggyBankLoader = new(new(client, requests, initialisation.RequestToken), processor, this, logs);
        triggers.CampaignsReceived += answer => creatives.Receive(answer.Creatives);
        triggers.CampaignsReceived += answer => LastingCreativeLoader.Receive(answer.LastingCreativeModels);

        ILayoutInteractivity ForCampaign(CreativeModel model) => new CampaignLayoutInteractivity(model, this, logs);
    }

    /// <summary>Raised for each popup of a campaign that can now be shown.</summary>
    public event Action<Creative>? CreativeReceived;

    /// <summary>Raised with the link of a button that was pressed in a popup.</summary>
    public event Action<string>? AppLinkInvoked;

    /// <summary>Logs all that the client does, and not errors alone.</summary>
    public bool DebugLogsEnabled
    {
        get => logs.Enabled;
        set => logs.Enabled = value;
    }

    /// <summary>Set by the game's shop. Until then the server's popups sell nothing.</summary>
    public ILiveOpsProcessDelegate LiveOpsProcessDelegate { get; set; } = new NoShop();

    /// <summary>The popups of campaigns that wait to be shown, in the order of their arrival. One that is closed leaves the list.</summary>
    public IReadOnlyList<Creative> Creatives => creatives.Creatives;

    public LastingCreativeLoader LastingCreativeLoader { get; }

    /// <summary>The latest catalogue that is known.</summary>
    public Shop? Shop => user.Shop;

    /// <summary>To be called once. Ends when the server knows the player, which may take as long as there is no network.</summary>
    public Task Init(string installId)
    {
        user.InstallId = installId;
        initialisation.InvokeAsync().Forget();
        if (user.TriggerQueue.Count > 0) triggers.Invoke();
        return initialisation.RequestToken.Task;
    }

    /// <summary>Another player's id drops the attributes that wait to be sent.</summary>
    public void SetUserId(string? userId)
    {
        logger.Info?.Log($"UserId \"{userId}\"");
        user.UserId = userId ?? "";
    }

    /// <summary>A fact about the player, sent with each request until the server has acknowledged it.</summary>
    public void SetAttribute<T>(string key, T value)
    {
        logger.Info?.Log($"Attribute \"{key}\" -> {JSON.Serialize(value)}");
        user.SetAttribute(key, value);
    }

    /// <summary>Something that the player did. It reaches the server, if need be after a restart.</summary>
    public TriggerRequest Trigger(string name, Dictionary<string, object?>? arguments = null)
    {
        var trigger = new TriggerRequest(name, arguments);
        logger.Info?.Log($"Trigger \"{name}\" -> {JSON.Serialize(trigger.Arguments)}");
        user.AddTrigger(trigger);
        triggers.Invoke();
        return trigger;
    }

    public TriggerRequest Trigger(BaseTrigger trigger) => Trigger(trigger.Name, trigger.Arguments);

    public Task<ShopResult> LoadShopAsync() => shopLoader.LoadShopAsync();

    /// <summary>Null when neither the server nor an earlier answer has any.</summary>
    public Task<EventsCurrentResponse?> LoadEvents() => eventsLoader.LoadDataAsync();

    /// <summary>The icon and the popup of the piggy bank, or what could be had of them.</summary>
    public Task<Creative[]> LoadPiggyBankCreativesAsync() => piggyBankLoader.LoadPiggyBankCreativesAsync();

    internal void InvokeAppLink(string link)
    {
        logger.Info?.Log($"app_link invoked \"{link}\"");
        AppLinkInvoked?.SafeInvoke(link);
    }

    void Receive(Creative creative)
    {
        logger.Info?.Log($"creative received \"{creative.Model.InternalName}\"");
        CreativeReceived?.SafeInvoke(creative);
    }
}

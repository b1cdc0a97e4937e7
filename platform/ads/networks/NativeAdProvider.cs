/*
 * Drives an ad network through a native plugin: calls go out by method name, and results come back
 * as JSON messages. Start creates the plugin and must succeed before adverts are requested or
 * shown. Request waits until the plugin is initialized and then asks the ad unit to load. Answers
 * enter at ProcessCallback, where Tell turns those about a format into events and Process receives
 * the others. Show and End share the pending task of each format, and the reward flag becomes its
 * result.
 */
using Engine;
using Halvark.Logging;
using Newtonsoft.Json.Linq;

namespace Halvark.Ads;

/// <summary>A network behind a plugin of its own. The plugin answers with messages in JSON.</summary>
/// <param name="label">In log lines and in the name under which the plugin's messages are heard.</param>
class NativeAdProvider(string name, string label, string className) : AdProvider
{
    const double SecondsBetweenLooks = 0.1;
    const string Message = "MessageFromNative";

    /// <summary>
    /// Plugin objects by ad unit id alone, so the format of the first call for an id decides which
    /// kind is created.
    /// </summary>
    readonly Dictionary<string, Plugin> adUnits = [];
    readonly Dictionary<AdFormat, TaskCompletionSource<bool>> shows = [];
    Plugin? plugin;
    bool isRewarded;

    public override string Name => name;

    /// <summary>The network sends adverts that are not paid for.</summary>
    public virtual bool TestMode { get; set; }

    protected ILogger Logger { get; } = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads", label);

    /// <summary>
    /// Returns at once. Load reports its own failures, so nothing needs to await it.
    /// </summary>
    public override void Request(AdFormat format, string adUnitId, float cpmFloor, IAdUnitSettings settings) => Load(format, adUnitId, cpmFloor).Forget();

    public override Task<bool> Show(AdFormat format, string adUnitId)
    {
        isRewarded = false;
        // Stored before the plugin is called, so that an early message finds the task to complete.
        var show = shows[format] = new();
        AdUnit(format, adUnitId).Call("show");
        return show.Task;
    }

    protected override Task<bool> Start()
    {
        plugin = Plugins.Create(className);
        // No plugin of this class means that the provider did not start, and plugin stays null.
        if (plugin == null) return Task.FromResult(false);

        // The plugin may send from any thread and in either of two ways; all arrives on the main one.
        var (plugins, receiver) = (Plugins.Registered, $"Halvark{label}AdProviderCallbacks");
        // Listening begins before "configure", so that messages sent while the plugin sets itself
        // up are heard.
        Plugins.Listen(receiver, Message, ProcessCallback);
        plugin.Call("configure", receiver, (Action<string>)(text => plugins.Send(receiver, Message, text)));
        return Task.FromResult(true);
    }

    protected Plugin AdUnit(AdFormat format, string adUnitId)
    {
        if (adUnits.TryGetValue(adUnitId, out var known)) return known;
        var unit = plugin!.Call<Plugin>(format == AdFormat.Interstitial ? "getInterstitialAdUnit" : "getRewardedVideoAdUnit", adUnitId);
        // The throw comes before the assignment, so a failure is not remembered and the next call
        // asks the plugin again.
        return adUnits[adUnitId] = unit ?? throw new InvalidOperationException($"{label} has no ad unit \"{adUnitId}\".");
    }

    /// <summary>Messages that only some networks send.</summary>
    protected virtual void Process(string action, JObject message) => Logger.Verbose?.Log($"Unknown action {action}");

    /// <summary>
    /// The ad unit and the network name must be present, or Text throws. A missing revenue becomes
    /// -1, which sets it apart from a real 0, and a missing creative id becomes the text "null".
    /// </summary>
    protected virtual AdInfo ConvertAdInfo(JObject message) => new(Text(message, "adunit_id"))
    {
        NetworkName = Text(message, "network_name"),
        CreativeId = message.TryGetValue("creative_id", out var creative) ? (string?)creative : "null",
        Revenue = (double?)message["revenue"] ?? -1,
    };

    /// <summary>
    /// The ad unit must be present, while a missing error message is passed on as null.
    /// </summary>
    protected virtual ErrorInfo ConvertErrorInfo(JObject message) => new(Text(message, "adunit_id"), (string?)message["error_message"]);

    async Task Load(AdFormat format, string adUnitId, float cpmFloor)
    {
        try
        {
            await WaitForNetwork();
            AdUnit(format, adUnitId).Call("requestWithCpmFloor", cpmFloor, TestMode);
        }
        catch (Exception e)
        {
            // Everything is caught, as no caller sees this task. FailedToLoad tells the listeners
            // instead, so a request that throws still gets an answer.
            Log.Exception(e);
            EventsOf(format).FailedToLoad?.SafeInvoke(new(adUnitId, e.Message));
        }
    }

    /// <summary>
    /// Looks every 0.1 seconds until the plugin says that it is initialized. Requests made too
    /// early are thus delayed, not refused.
    /// </summary>
    async Task WaitForNetwork()
    {
        if (IsReady()) return;
        Logger.Info?.Log("Not yet initialized. Ad request will be paused.");
        var start = App.Current.Clock.Time;
        while (!IsReady()) await Wait.Seconds(SecondsBetweenLooks);
        Logger.Info?.Log($"Initialized after: {App.Current.Clock.Time - start} seconds");

        bool IsReady() => plugin!.Call<bool>("isInitialized");
    }

    void ProcessCallback(string json)
    {
        Logger.Verbose?.Log($"MessageFromNative \"{json}\"");
        try
        {
            // Broken JSON or a missing "action" throws here and ends in the log, so one bad
            // message does not reach the sender as an exception.
            var message = JSON.DeserializeObject(json);
            var action = Text(message, "action");
            // The first format that recognises the action ends the search. What neither knows goes
            // to Process, which subclasses extend.
            if (!Tell(AdFormat.Interstitial, action, message) && !Tell(AdFormat.RewardedVideo, action, message)) Process(action, message);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    /// <summary>Actions have names like "OnInterstitialLoadedEvent" and "OnRewardedAdLoadedEvent". False for one of another kind.</summary>
    bool Tell(AdFormat format, string action, JObject message)
    {
        var prefix = $"On{format.EventSuffix}";
        if (!action.StartsWith(prefix, StringComparison.Ordinal)) return false;
        var events = EventsOf(format);
        // Dropping "Ad" makes one case of two spellings: "AdLoadedEvent" and "LoadedEvent" both
        // end as "LoadedEvent".
        switch (action[prefix.Length..].Replace("Ad", ""))
        {
            case "LoadedEvent":
                events.Loaded?.SafeInvoke(ConvertAdInfo(message));
                return true;
            case "LoadFailedEvent":
                events.FailedToLoad?.SafeInvoke(ConvertErrorInfo(message));
                return true;
            case "RevenuePaidEvent":
                events.Shown?.SafeInvoke(ConvertAdInfo(message));
                return true;
            case "ClickedEvent":
                events.Clicked?.SafeInvoke(ConvertAdInfo(message));
                return true;
            case "ReceivedRewardEvent":
                // Only noted here. The result reaches the caller of Show when the hidden or failed
                // message ends the show.
                isRewarded = true;
                return true;
            case "HiddenEvent":
                // The message is converted inside the callback, so that a missing field throws
                // within End, after which the show is still closed.
                End(format, () => events.Hidden?.SafeInvoke(ConvertAdInfo(message)));
                return true;
            case "FailedToDisplayEvent":
                End(format, () => events.FailedToDisplay?.SafeInvoke(ConvertErrorInfo(message)));
                return true;
            default:
                return false;
        }
    }

    /// <summary>The show is over, even if the message about it makes no sense.</summary>
    void End(AdFormat format, Action tell)
    {
        try
        {
            tell();
        }
        finally
        {
            // Runs even when tell throws, or the caller of Show would wait on. The exception then
            // goes up to ProcessCallback, which logs it.
            TakeSoundBack();
            if (shows.Remove(format, out var show)) show.TrySetResult(isRewarded);
        }
    }

    protected static string Text(JObject message, string key) =>
        (string?)message[key] ?? throw new InvalidDataException($"A message of an ad network has no \"{key}\".");
}

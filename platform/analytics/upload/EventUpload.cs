using System.Globalization;
using Engine;
using Halvark.Logging;
using Newtonsoft.Json;

namespace Halvark;

/// <summary>
/// Brings events to the maker's server, in batches and in their order. Until the server has taken them they wait in a file, if need
/// be until the next start.
/// </summary>
/// <param name="formatVersion">The first byte of what is stored. Files hold events of lower versions, too.</param>
/// <param name="delay">Milliseconds that the first event waits for others.</param>
/// <param name="startupDelay">The same while the program is young.</param>
/// <param name="reportsItself">Faults of the file go to the server as events.</param>
sealed class EventUpload(string fileName, byte formatVersion, int delay, int startupDelay, bool reportsItself)
{
    /// <summary>Of those that nobody takes, the newest stay. It is what weeks without a network bring.</summary>
    internal const int MostWaiting = 10_000;

    const int BatchSize = 50;
    const double RetryPause = 30;

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Analytics");
    readonly List<WaitingEvent> events = [];
    readonly HashSet<string> reported = [];
    StoredEvents? file;

    /// <summary>Adds what was told before the file was loaded.</summary>
    Action? addEarly;
    bool isSending, isPosting;

    /// <summary>A report alone is no reason to call the server.</summary>
    bool IsDone => events.Count == 0 || events is [{ IsReport: true }];

    /// <summary>Sends at once what an earlier run has left.</summary>
    public async Task Start()
    {
        isSending = true;
        try
        {
            // The first picture does not wait for any of this.
            await EventIdProvider.FirstAreReserved();
            await ConnectionWatch.Shared.FirstLook;
            var isLeft = await Load();

            // One that cannot be written does not keep the others back.
            addEarly?.SafeInvoke();
            addEarly = null;
            if (!isLeft) await WaitForOthers();
            await Send();
        }
        finally
        {
            isSending = false;
        }
    }

    public void Add(Event e) => Add(e, SDK.Stats.SessionCount);

    void Add(Event e, int session)
    {
        if (file == null)
        {
            // It belongs to this moment and this session, whichever it is by then.
            var known = e with { Time = e.Time ?? App.Current.Clock.GetUtcNow().UtcDateTime };
            addEarly += () => Add(known, session);
            return;
        }

        // At once: the game may change what stands in the payload.
        var json = JSON.Serialize(new Stat(e)
        {
            Id = EventIdProvider.GetEventId(),
            Offline = ConnectionWatch.Shared.IsOffline,
            SessionNumber = session,
        });
        events.Add(new(json));
        App.Current.Background.Do(() => file.Add(json)).Forget();
        DropOldest();

        // Banners come often. They travel with whatever is sent next.
        if (!isSending && e.Name != "Ad_Impression_Banner") SendSoon().Forget();
    }

    async Task<bool> Load()
    {
        var app = App.Current;
        var stored = new StoredEvents(Path.Combine(app.Files.DataFolder, fileName), formatVersion, (name, payload) => app.Post(() => Report(name, payload)));
        var left = await App.Current.Background.Do(stored.Load);
        events.AddRange(left.Select(json => new WaitingEvent(json, IsLoaded: true)));
        file = stored;
        DropOldest();
        logger.Verbose?.Log($"Loaded {events.Count} events to queue");
        // A report on the file may wait already, which is no reason to hurry: the first session has not begun yet.
        return left.Count > 0;
    }

    async Task SendSoon()
    {
        isSending = true;
        try
        {
            await WaitForOthers();
            await Send();
        }
        finally
        {
            isSending = false;
        }
    }

    /// <summary>The time until the session has begun counts.</summary>
    async Task WaitForOthers()
    {
        var clock = App.Current.Clock;
        var start = clock.Time;
        await SDK.GameServer.InitCallTask;

        var settings = SDK.RemoteConfig;
        var isYoung = clock.Time * 1000 < settings.GetIntWithExplicitDefaultValue("analytics_batching_startup_duration", 20000);
        var milliseconds = isYoung
            ? settings.GetIntWithExplicitDefaultValue("analytics_batching_delay_startup", startupDelay)
            : settings.GetIntWithExplicitDefaultValue("analytics_batching_delay", delay);
        await Wait.Seconds(milliseconds / 1000.0 - (clock.Time - start));
    }

    async Task Send()
    {
        while (!IsDone)
        {
            var batch = events.GetRange(0, Math.Min(events.Count, BatchSize));
            logger.Verbose?.Log($"Sending {batch.Count} events to server");
            isPosting = true;
            var isTaken = await Post(batch).OrGoOn();
            isPosting = false;
            if (!isTaken)
            {
                logger.Info?.Log("Failed to send events to server");
                DropOldest();
                await Wait.Seconds(RetryPause);
                continue;
            }

            Remove(batch.Count);
        }
    }

    /// <summary>Not while the oldest are on their way: then they leave by themselves.</summary>
    void DropOldest()
    {
        if (!isPosting && events.Count > MostWaiting) Remove(events.Count - MostWaiting);
    }

    void Remove(int count)
    {
        var stored = events.Take(count).Count(e => !e.IsReport);
        events.RemoveRange(0, count);
        App.Current.Background.Do(() => file!.Remove(stored)).Forget();
    }

    async Task<bool> Post(List<WaitingEvent> batch)
    {
        var server = SDK.GameServer;
        if (server.HttpClient is not { } client) return false;
        var answer = await client.SendAsync<GameServerEmptyResponse, GameServerErrorResponse>(
            $"/api/v{server.ApiLevel}/events/log", HttpMethod.Post, BuildRequest(batch));
        return answer.HttpStatusCode == 200;
    }

    static string BuildRequest(List<WaitingEvent> batch)
    {
        var isWifi = ConnectionWatch.Shared.Connection == Connection.PhoneNetwork ? "false" : "true";
        var token = JsonConvert.ToString(SDK.GameServer.Token());
        var texts = batch.Where(e => e.IsReadable).Select(e => e.Json);
        return $$"""{ "wifi" : {{isWifi}}, "token" : {{token}}, "events" : [{{string.Join(", ", texts)}}] }""";
    }

    /// <summary>Each kind once in a run.</summary>
    void Report(string name, Dictionary<string, object?> payload)
    {
        logger.Info?.Log($"{name}: {JSON.Serialize(payload)}");
        if (!reportsItself || !reported.Add(name)) return;
        if (name != StoredEvents.Loaded) payload["event_count"] = events.Count.ToString(CultureInfo.InvariantCulture);
        var id = name == StoredEvents.Loaded ? EventIdProvider.GetEventId() : 0;
        events.Add(new(JSON.Serialize(new Stat(new Event { Name = name, Payload = payload }) { Id = id }), IsReport: true));
    }
}

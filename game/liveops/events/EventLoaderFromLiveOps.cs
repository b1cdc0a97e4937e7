using Engine;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>Asks the server once for its events, and fetches the look of those that bring their own.</summary>
public sealed class EventLoaderFromLiveOps(ILiveOpsManager liveOpsManager, IAssetBundleLoader assetBundleLoader) : IInitializable
{
    /// <summary>A bundle that does not come must not keep the events from starting.</summary>
    const double BundleSeconds = 30;

    readonly TaskCompletionSource<bool> initialised = new();
    EventModel[]? sent;
    Dictionary<int, LiveOpsEventModel> events = [];

    /// <summary>True when there are any. It never fails.</summary>
    public Task<bool> InitializationCompleteTask => initialised.Task;

    public void Initialize() => Load().Forget();

    /// <summary>Those that can be played, of one kind only.</summary>
    public Dictionary<int, LiveOpsEventModel> GetEvents(string eventType)
    {
        var offered = LiveOpsEventKinds.All.FirstOrDefault(kind => events.Values.Any(e => e.EventType == kind.Id));
        return offered?.Id == eventType ? events.Where(e => e.Value.EventType == eventType).ToDictionary() : [];
    }

    /// <summary>The server has answered, and does not know this one any more.</summary>
    public bool IsGone(int eventId) => sent != null && Array.TrueForAll(sent, e => e.Id != eventId);

    /// <summary>Null for one without goals.</summary>
    static LiveOpsEventModel? Convert(EventModel e, int priority) => e.Objectives is [{ Objective.ObjectiveGoals.Length: > 0 }, ..] ? new(e, priority) : null;

    async Task Load()
    {
        try
        {
            sent = (await liveOpsManager.LoadLiveOpsEvents())?.Events;
            var converted = (sent ?? []).Select((e, i) => Convert(e, sent!.Length - i)).OfType<LiveOpsEventModel>();
            var known = new Dictionary<int, LiveOpsEventModel>();
            foreach (var e in converted) known[e.Id] = e;
            var bundles = await Task.WhenAll(known.Values.Select(async e => (e.Id, IsThere: !e.IsThemed || await LoadBundle(e.AssetBundleId!))));
            events = bundles.Where(bundle => bundle.IsThere).ToDictionary(bundle => bundle.Id, bundle => known[bundle.Id]);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
        finally
        {
            initialised.TrySetResult(events.Count > 0);
        }
    }

    async Task<bool> LoadBundle(string id)
    {
        var load = assetBundleLoader.LoadAssetBundle(id);
        await Task.WhenAny(load, Wait.Seconds(BundleSeconds).AsTask());
        return load.IsCompletedSuccessfully && load.Result != null;
    }
}

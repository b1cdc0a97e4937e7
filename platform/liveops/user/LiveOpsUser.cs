using Engine;
using Halvark.Logging;

namespace Halvark.LiveOpsClient;

/// <summary>What the server is to know of the player. It is kept until the server has acknowledged it, over restarts too.</summary>
sealed class LiveOpsUser
{
    const string UserIdPrefsKey = "KVQ_LiveOps_UsedId";
    const string AttributesPrefsKey = "KVQ_LiveOps_Attributes";

    readonly ILogger logger;
    readonly FileDataCache<List<TriggerRequest>> triggerFile;
    readonly Dictionary<string, object?> attributes;
    readonly List<TriggerRequest> triggerQueue;
    string userId;
    Shop? shop;

    public LiveOpsUser(LiveOpsLogs logs)
    {
        logger = logs.For();
        triggerFile = new("trigger_queue", logs, canBeFetched: false);
        userId = App.Current.Preferences.Get(UserIdPrefsKey, "")!;
        attributes = PreferencesEx.GetObject<Dictionary<string, object?>>(AttributesPrefsKey) ?? [];
        triggerQueue = triggerFile.LoadData() ?? [];
        triggerQueue.RemoveAll(trigger => trigger == null);
    }

    public string? InstallId { get; set; }

    /// <summary>Empty while none is known. What one player was told of never goes out under another's id.</summary>
    public string UserId
    {
        get => userId;
        set
        {
            if (userId != "" && userId != value)
            {
                attributes.Clear();
                SaveAttributes();
            }

            userId = value;
            App.Current.Preferences.Set(UserIdPrefsKey, value);
        }
    }

    public LiveOpsAttribute[] PendingAttributes => [.. attributes.Select(attribute => new LiveOpsAttribute(attribute.Key, attribute.Value))];

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<TriggerRequest> TriggerQueue => triggerQueue;

    public Shop? Shop
    {
        get => shop;
        set
        {
            shop = value;
            logger.Info?.Log("Shop updated");
        }
    }

    public void SetAttribute(string key, object? value)
    {
        attributes[key] = value;
        SaveAttributes();
    }

    /// <summary>One that has changed since it was sent stays.</summary>
    public void ClearSentAttributes(LiveOpsAttribute[] sent)
    {
        foreach (var attribute in sent)
        {
            if (attributes.TryGetValue(attribute.Key, out var pending) && Equals(pending, attribute.Value)) attributes.Remove(attribute.Key);
        }

        SaveAttributes();
    }

    public void AddTrigger(TriggerRequest trigger)
    {
        triggerQueue.Add(trigger);
        triggerFile.CacheData(triggerQueue);
    }

    /// <summary>The server has accepted the oldest ones.</summary>
    public void ReleaseTriggers(int count)
    {
        var accepted = triggerQueue[..count];
        triggerQueue.RemoveRange(0, count);
        triggerFile.CacheData(triggerQueue);
        foreach (var trigger in accepted) trigger.Complete();
    }

    void SaveAttributes()
    {
        PreferencesEx.SetObject(AttributesPrefsKey, attributes);
        App.Current.Preferences.Save();
    }
}

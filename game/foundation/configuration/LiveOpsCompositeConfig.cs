/*
 * Answers at which level an event unlocks, from two sources. The golden tiles level is read from
 * the remote config at each access, while Level Express uses the provider's object, which
 * UpdateConfigs refreshes.
 */
using Engine;

namespace Tiles;

/// <summary>The level at which each kind of live-ops event unlocks.</summary>
public sealed class LiveOpsCompositeConfig(
    IRemoteConfig remoteConfig, IConfigProvider<LiveOpsEventsConfig> liveOpsEvents) : ICompositeConfig
{
    public const int DefaultLiveOpsEventUnlockLevel = 15;

    public event Action? ConfigsUpdated;

    public int GoldenTilesUnlockLevel =>
        remoteConfig.GetIntWithExplicitDefaultValue(TileGameConfigConstants.KeyGoldenTilesUnlockLevel, DefaultLiveOpsEventUnlockLevel);

    public int LevelExpressUnlockLevel => liveOpsEvents.Config.LevelExpressUnlockConfig.UnlockLevel;

    public int GetEventUnlockLevel(string eventTypeKey)
    {
        // The kind that was found gets this object to take its level from.
        if (LiveOpsEventKinds.Find(eventTypeKey) is { } kind) return kind.UnlockLevel(this);
        Log.Exception(new InvalidDataException($"Tried to unlock event {eventTypeKey} which does not exist."));
        // No level exceeds this, so an unknown event stays locked instead of throwing.
        return int.MaxValue;
    }

    public void UpdateConfigs()
    {
        liveOpsEvents.UpdateConfig();
        ConfigsUpdated?.Invoke();
    }
}

using Engine;

namespace Halvark.ProgressionEvents;

/// <summary>An event that the player takes part in. Its description is read from disk when it is first asked for.</summary>
public class ProgressionEvent<TProgressionEventConfig, TProgressionEventLevelConfig>
{
    AssetBundleManager? bundleManager;
    Action<int>? saveState;
    ProgressionEventModel<TProgressionEventConfig, TProgressionEventLevelConfig>? data;

    public ProgressionEventState State { get; protected set; } = new();

    /// <summary>Null when the device has lost it.</summary>
    public ProgressionEventModel<TProgressionEventConfig, TProgressionEventLevelConfig>? Data
    {
        get => data ??= LoadData();
        protected set => data = value;
    }

    /// <summary>For this run only.</summary>
    public bool MapOpened { get; set; }

    public bool IsActive => GetTimeRemaining() > TimeSpan.Zero;

    /// <summary>It is announced, and has not begun.</summary>
    public bool IsInCountDownState => State.CountdownStartTime <= Now && State.StartTime > Now;

    public bool IsVersionCompatible
    {
        get
        {
            if (Data?.MinimumSupportedVersion is not { Length: > 0 } minimum) return true;
            if (Version.TryParse(minimum, out var needed) && Version.TryParse(SDK.Stats.AppVersion, out var own)) return own >= needed;
            Log.Error($"Event {State.Id} wants version '{minimum}', which cannot be compared with '{SDK.Stats.AppVersion}'");
            return true;
        }
    }

    public virtual bool IsLocked => false;

    public virtual bool NeedToShowNewEventNotification => true;

    public bool NeedToShowFlicker => true;

    public bool IsFinished => State.Levels.TrueForAll(level => level.Completed);

    /// <summary>The first one that is not completed, and again the first when all are.</summary>
    public int CurrentLevelIndex => Math.Max(0, State.Levels.FindIndex(level => !level.Completed));

    /// <summary>-1 before the first.</summary>
    public int LastAnimatedLevelIndex => (State.Levels.FindIndex(level => !level.Animated) is >= 0 and var next ? next : State.Levels.Count) - 1;

    public int RewardsCollectedCount => State.Rewards.Count;

    public int RewardsAvailableCount => Enumerable.Range(0, State.Levels.Count).Count(HasReward);

    /// <summary>Announced or running: one that may become the current event.</summary>
    internal bool CanBeCurrent => Data is { } data && data.CountdownStartTime <= Now && data.EndTime >= Now;

    static DateTime Now => App.Current.Clock.LocalNow;

    public void Init(ProgressionEventState state, Action<int> saveState, AssetBundleManager bundleManager) =>
        (State, this.saveState, this.bundleManager) = (state, saveState, bundleManager);

    /// <summary>After a new document has changed it. What was never asked for is read later.</summary>
    public void ReloadData()
    {
        if (data != null) data = LoadData() ?? data;
    }

    public TimeSpan GetTimeRemaining() => State.EndTime > Now ? State.EndTime - Now : TimeSpan.Zero;

    public virtual bool AllBundlesCached() => IsCached(Data?.AssetBundleMain) && RewardBundleCached();

    public virtual bool RewardBundleCached() => IsCached(Data?.AssetBundleRewards);

    public bool HasReward(int levelIndex) => RewardsOf(levelIndex) is { Count: > 0 };

    public string? GetRewardId(int levelIndex) => RewardsOf(levelIndex)?.FirstOrDefault()?.InternalId;

    public void SetLevelCompleted(int levelIndex)
    {
        State.Levels[levelIndex].Completed = true;
        if (HasReward(levelIndex) && GetRewardId(levelIndex) is var id && !State.Rewards.Contains(id)) State.Rewards.Add(id);
        Save();
    }

    /// <summary>With all levels before it.</summary>
    public void SetLevelAnimated(int levelIndex)
    {
        foreach (var level in State.Levels.Take(levelIndex + 1)) level.Animated = true;
        Save();
    }

    public void SetFinalEventAnimationShown()
    {
        State.FinalEventAnimationShown = true;
        Save();
    }

    protected void Save() => saveState?.Invoke(State.Id);

    ProgressionEventModel<TProgressionEventConfig, TProgressionEventLevelConfig>? LoadData() =>
        Storage.Fetched.Load<ProgressionEventModel<TProgressionEventConfig, TProgressionEventLevelConfig>>(StorageKeys.Data(State.Id));

    bool IsCached(string? bundleId) => string.IsNullOrEmpty(bundleId) || bundleManager?.IsBundleCached(bundleId) == true;

    List<Reward>? RewardsOf(int levelIndex) => Data?.Levels?.ElementAtOrDefault(levelIndex)?.Rewards;
}

using Halvark;
using Halvark.LiveOpsClient;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>A timed event of the server and how far the player is in it. Only the progress is stored.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class LiveOpsEventModel
{
    readonly EventModel? eventModel;

    /// <summary>For progress that is read from storage.</summary>
    public LiveOpsEventModel() { }

    /// <param name="priority">Of several that could start the highest does.</param>
    public LiveOpsEventModel(EventModel eventModel, int priority)
    {
        (this.eventModel, Priority) = (eventModel, priority);
        EventObjectiveModels = [.. eventModel.Objectives.Select(objective => new LiveOpsEventObjectiveModel(objective))];
    }

    [JsonProperty("state")]
    public LiveOpsEventState State { get; private set; }

    /// <summary>In the first objective.</summary>
    [JsonProperty("active_goal_index")]
    public int ActiveGoalIndex { get; set; }

    [JsonProperty("objectives")]
    public List<LiveOpsEventObjectiveModel?> EventObjectiveModels { get; private set; } = [];

    public int Priority { get; }

    public int Id => eventModel?.Id ?? 0;

    public string EventType => eventModel?.TypeKey ?? "";

    public DateTime StartAt => FromSeconds(eventModel?.StartAt ?? 0);

    public DateTime EndAt => eventModel?.EndAt is { } end ? FromSeconds(end) : DateTime.MaxValue;

    public bool HasEnd => EndAt.Year < DateTime.MaxValue.Year;

    public bool IsNone => State == LiveOpsEventState.None;

    public bool IsActive => State == LiveOpsEventState.Started;

    public bool IsFinished => State is LiveOpsEventState.Completed or LiveOpsEventState.Ended;

    public LiveOpsEventObjectiveModel? ActiveEventObjectiveModel => EventObjectiveModels is [{ } first, ..] ? first : null;

    public IReadOnlyList<LiveOpsGoalModel> Goals => ActiveEventObjectiveModel?.ObjectiveModel.ObjectiveGoals ?? [];

    public LiveOpsGoalModel? ActiveGoal => Goals.ElementAtOrDefault(ActiveGoalIndex);

    public long Collected => Goals.Sum(goal => (long)goal.Collected);

    /// <summary>What is left to collect, from the active goal to the last one.</summary>
    public int Remaining => (int)Math.Min(Goals.Skip(ActiveGoalIndex).Sum(goal => (long)goal.Missing), int.MaxValue);

    /// <summary>The bundle that holds its own look; null for the built-in one.</summary>
    public string? AssetBundleId => string.IsNullOrWhiteSpace(GetParameters()?.AssetBundleId) ? null : GetParameters()!.AssetBundleId;

    public bool IsThemed => AssetBundleId != null;

    LiveOpsEventParametersData? Parameters { get; set; }

    public void ChangeEventState(LiveOpsEventState newState) => State = newState;

    /// <summary>Takes over the stored progress as far as it fits: the server may have changed the goals.</summary>
    public void LoadFromSave(LiveOpsEventModel saved)
    {
        (State, ActiveGoalIndex) = (saved.State, Math.Max(0, saved.ActiveGoalIndex));
        foreach (var (own, old) in EventObjectiveModels.Zip(saved.EventObjectiveModels)) own?.ObjectiveModel.LoadFromSave(old?.ObjectiveModel);
        if (ActiveGoal == null || (saved.Goals is { Count: > 0 } goals && ActiveGoalIndex >= goals.Count)) State = LiveOpsEventState.Completed;
    }

    /// <summary>What the active goal says beyond its number; null when that can't be read.</summary>
    public T? GetCustomData<T>() where T : LiveOpsEventCustomData => ActiveGoal?.Settings.GetCustomData<T>();

    static DateTime FromSeconds(long seconds) =>
        DateTimeOffset.FromUnixTimeSeconds(Math.Clamp(seconds, 0, DateTimeOffset.MaxValue.ToUnixTimeSeconds())).UtcDateTime;

    LiveOpsEventParametersData? GetParameters()
    {
        if (Parameters != null || eventModel == null) return Parameters;
        try
        {
            Parameters = JSON.Deserialize<LiveOpsEventParametersData>(eventModel.ParametersModel?.Payload ?? "{}");
        }
        catch (JsonException e)
        {
            Engine.Log.Exception(new InvalidDataException($"Exception when parsing parameters payload: eventType: {EventType} id: {Id}", e));
        }

        return Parameters ??= new();
    }
}

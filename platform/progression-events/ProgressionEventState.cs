using Newtonsoft.Json;

namespace Halvark.ProgressionEvents;

/// <summary>What the device keeps of an event between two runs: its times, and how far the player is.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ProgressionEventState : ProgressionEventFacts
{
    [JsonProperty("map_opened")]
    public bool MapOpened { get; set; }

    /// <summary>One for each level, in the same order. It never becomes shorter.</summary>
    [JsonProperty("levels")]
    public List<LevelState> Levels { get; set => field = [.. (value ?? []).Select(level => level ?? new())]; } = [];

    /// <summary>The ids of those that were earned, each once.</summary>
    [JsonProperty("rewards")]
    public List<string?> Rewards { get; set => field = value ?? []; } = [];

    [JsonProperty("final_event_animation_shown")]
    public bool FinalEventAnimationShown { get; set; }

    /// <summary>Takes over what the server says now. The player's progress stays.</summary>
    public void Update<TProgressionEventConfig, TProgressionEventLevelConfig>(
        ProgressionEventModel<TProgressionEventConfig, TProgressionEventLevelConfig> model)
    {
        CopyFrom(model);
        while (Levels.Count < (model.Levels?.Count ?? 0)) Levels.Add(new());
    }
}

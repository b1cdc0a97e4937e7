using Newtonsoft.Json;

namespace Halvark.ProgressionEvents;

/// <summary>What the device keeps of an event between two runs: its times, and how far the player is.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ProgressionEventState
{
    [JsonProperty("id")]
    public int Id { get; set; }

    [JsonProperty("priority")]
    public int Priority { get; set; }

    [JsonProperty("countdown_start_time")]
    public DateTime CountdownStartTime { get; set; }

    [JsonProperty("start_time")]
    public DateTime StartTime { get; set; }

    [JsonProperty("end_time")]
    public DateTime EndTime { get; set; }

    [JsonProperty("min_app_version")]
    public string? MinimumSupportedVersion { get; set; }

    [JsonProperty("title_translation_key")]
    public string? TitleTranslationKey { get; set; }

    [JsonProperty("awards_date_translation_key")]
    public string? AwardsDateTranslationKey { get; set; }

    [JsonProperty("subtitle_translation_key")]
    public string? SubtitleTranslationKey { get; set; }

    [JsonProperty("asset_bundle_main")]
    public string? AssetBundleMain { get; set; }

    [JsonProperty("asset_bundle_rewards")]
    public string? AssetBundleRewards { get; set; }

    [JsonProperty("level_bank_id")]
    public int LevelBankId { get; set; }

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
        Id = model.Id;
        Priority = model.Priority;
        CountdownStartTime = model.CountdownStartTime;
        StartTime = model.StartTime;
        EndTime = model.EndTime;
        MinimumSupportedVersion = model.MinimumSupportedVersion;
        TitleTranslationKey = model.TitleTranslationKey;
        AwardsDateTranslationKey = model.AwardsDateTranslationKey;
        SubtitleTranslationKey = model.SubtitleTranslationKey;
        AssetBundleMain = model.AssetBundleMain;
        AssetBundleRewards = model.AssetBundleRewards;
        LevelBankId = model.LevelBankId;
        while (Levels.Count < (model.Levels?.Count ?? 0)) Levels.Add(new());
    }
}

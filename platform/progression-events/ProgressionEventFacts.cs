using Newtonsoft.Json;

namespace Halvark.ProgressionEvents;

/// <summary>
/// What the server says of an event and the device keeps. A time without a zone, or with a Z, is read off the player's own
/// clock; one with an offset is a moment.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class ProgressionEventFacts
{
    [JsonProperty("id")]
    public int Id { get; set; }

    /// <summary>Of several that run, the highest one is shown.</summary>
    [JsonProperty("priority")]
    public int Priority { get; set; }

    /// <summary>From here on the event is announced.</summary>
    [JsonProperty("countdown_start_time")]
    public DateTime CountdownStartTime { get; set; }

    [JsonProperty("start_time")]
    public DateTime StartTime { get; set; }

    [JsonProperty("end_time")]
    public DateTime EndTime { get; set; }

    /// <summary>Empty: any.</summary>
    [JsonProperty("min_app_version")]
    public string? MinimumSupportedVersion { get; set; }

    [JsonProperty("title_translation_key")]
    public string? TitleTranslationKey { get; set; }

    [JsonProperty("awards_date_translation_key")]
    public string? AwardsDateTranslationKey { get; set; }

    [JsonProperty("subtitle_translation_key")]
    public string? SubtitleTranslationKey { get; set; }

    /// <summary>Empty: none.</summary>
    [JsonProperty("asset_bundle_main")]
    public string? AssetBundleMain { get; set; }

    [JsonProperty("asset_bundle_rewards")]
    public string? AssetBundleRewards { get; set; }

    [JsonProperty("level_bank_id")]
    public int LevelBankId { get; set; }

    protected void CopyFrom(ProgressionEventFacts other)
    {
        Id = other.Id;
        Priority = other.Priority;
        CountdownStartTime = other.CountdownStartTime;
        StartTime = other.StartTime;
        EndTime = other.EndTime;
        MinimumSupportedVersion = other.MinimumSupportedVersion;
        TitleTranslationKey = other.TitleTranslationKey;
        AwardsDateTranslationKey = other.AwardsDateTranslationKey;
        SubtitleTranslationKey = other.SubtitleTranslationKey;
        AssetBundleMain = other.AssetBundleMain;
        AssetBundleRewards = other.AssetBundleRewards;
        LevelBankId = other.LevelBankId;
    }
}

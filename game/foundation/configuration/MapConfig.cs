/*
 * Holds the map settings read from remote JSON and turns two flow texts into yes/no answers for
 * callers. Validation compares each text with the list of known values in its companion class. A
 * text that is not listed is reported and replaced by the default, so the flags then rest on a
 * known value.
 */
using Newtonsoft.Json;

namespace Tiles;

/// <summary>The settings of the map, remote key "map".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class MapConfig : ValidatableConfig
{
    public const int ThemesToDownloadAheadDefault = 2;
    public const string DefaultRewardFlow = MapGameRewardFlows.SagaMap;
    public const string DefaultAfterFirstLevelFlow = MapGameAfterFirstLevelFlows.NewGame;

    [JsonProperty("themes_to_download_ahead")]
    [ValidatableInt(ThemesToDownloadAheadDefault, MinValue = 1, MaxValue = 100)]
    public int ThemesToDownloadAhead { get; set; } = ThemesToDownloadAheadDefault;

    [JsonProperty("reward_flow")]
    public string? RewardFlow { get; set; } = DefaultRewardFlow;

    [JsonProperty("enable_reward_progress_win_popup")]
    public bool ShouldShowProgressToNextReward { get; set; }

    [JsonProperty("ftue_after_level_one_flow")]
    public string? AfterFirstLevelFlow { get; set; } = DefaultAfterFirstLevelFlow;

    /// <summary>
    /// Null, "saga_map" or an unknown text gives false, the same answer as the default flow.
    /// </summary>
    public bool ShouldGiveRewardOnGameScreen => RewardFlow == MapGameRewardFlows.GameScreen;

    public bool ShouldGoToMapAfterFirstLevel => AfterFirstLevelFlow == MapGameAfterFirstLevelFlows.SagaMap;

    [ValidationMethod]
    void ValidateRewardFlow(Action<string> addErrorMessage)
    {
        // Null is not in the list either, so it is repaired too. For "gamescreen" the message is
        // "Invalid reward_flow gamescreen" and the flow becomes "saga_map".
        if (MapGameRewardFlows.AllValues.Contains(RewardFlow)) return;
        addErrorMessage($"Invalid reward_flow {RewardFlow}");
        RewardFlow = DefaultRewardFlow;
    }

    [ValidationMethod]
    void ValidateAfterFirstLevelFlow(Action<string> addErrorMessage)
    {
        if (MapGameAfterFirstLevelFlows.AllValues.Contains(AfterFirstLevelFlow)) return;
        // The message is built before the assignment below, so that it names the rejected text and
        // not the default.
        addErrorMessage($"Invalid ftue_after_level_one_flow {AfterFirstLevelFlow}");
        AfterFirstLevelFlow = DefaultAfterFirstLevelFlow;
    }
}

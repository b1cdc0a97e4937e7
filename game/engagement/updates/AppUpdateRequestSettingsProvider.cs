using Engine;
using Halvark;

namespace Tiles;

/// <summary>Keeps the server's last request to update the game, and what it promises.</summary>
public sealed class AppUpdateRequestSettingsProvider(RewardProcessor rewardProcessor)
{
    const string PrefsKeyUpdateLastRequiredReceived = "update_last_required_received";

    InitCallResponse.UpdateRequiredData? updateRequestSettings = PreferencesEx.GetObject<InitCallResponse.UpdateRequiredData>(PrefsKeyUpdateLastRequiredReceived);

    /// <summary>Null without a request.</summary>
    public string? Type => updateRequestSettings?.Type;

    public IReadOnlyList<Reward> Rewards => OrDefault(rewardProcessor.GetFilteredRewards(updateRequestSettings?.Rewards?.OfType<Reward>() ?? []));

    public void UpdateSettings(InitCallResponse.UpdateRequiredData? request)
    {
        updateRequestSettings = request == null ? null : new() { Type = request.Type, Rewards = [.. OrDefault(Unpack(request.Rewards ?? []))] };
        PreferencesEx.SetObject(PrefsKeyUpdateLastRequiredReceived, updateRequestSettings);
        App.Current.Preferences.Save();
    }

    static IReadOnlyList<Reward> OrDefault(IReadOnlyList<Reward> rewards) => rewards.Count > 0 ? rewards : TileGameConfig.DefaultAppUpdateReward;

    /// <summary>What is in the chests, too, with all of a kind side by side, and without what is not in play.</summary>
    List<Reward> Unpack(IEnumerable<Reward?> rewards) =>
    [
        .. rewards.OfType<Reward>().SelectMany(reward => reward.GetRecursiveRewards([]))
            .Where(reward => !rewardProcessor.IsRewardRequiredToBeFiltered(reward.RewardType)).GroupBy(reward => reward.RewardType).SelectMany(kind => kind),
    ];
}

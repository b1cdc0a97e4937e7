using Engine;
using Halvark;

namespace Tiles;

/// <summary>
/// Follows a request to update the game from the day it comes. A player who agrees to it and returns with a newer version
/// gets what it promised.
/// </summary>
public sealed class AppUpdatesFlow(
    AppUpdateRewardsHelper appUpdateRewardsHelper, IGameServer gameServer, AppUpdateRequestSettingsProvider appUpdateRequestSettingsProvider) : IInitializable
{
    const string AppForceUpdateTypeString = "force";
    const string AppSoftUpdateTypeString = "soft";

    readonly PreferenceValueString versionWhenUpdateRequiredReceived = new("version_when_update_required_received", "0.0.0");
    readonly PreferenceValueBool rewardMustBeReceived = new("reward_after_update_must_be_received");
    readonly PreferenceValueBool playerAgreedToUpdate = new("player_agreed_to_update");

    /// <summary>The map asks for the update whenever it is shown.</summary>
    public bool IsForceUpdate => appUpdateRequestSettingsProvider.Type == AppForceUpdateTypeString;

    /// <summary>The map asks once.</summary>
    public bool IsSoftUpdate => appUpdateRequestSettingsProvider.Type == AppSoftUpdateTypeString;

    public IReadOnlyList<Reward> Rewards => appUpdateRequestSettingsProvider.Rewards;

    /// <summary>This version is newer than the one that was asked to update.</summary>
    public bool DidUpdate { get; private set; }

    public bool PlayerAgreedToUpdate { get => playerAgreedToUpdate; set => playerAgreedToUpdate.Value = value; }

    /// <summary>Set while the rewards are shown: if that is cut short, they are given at the next start.</summary>
    public bool RewardMustBeReceived { set => rewardMustBeReceived.Value = value; }

    public void Initialize()
    {
        DidUpdate = IsNewer(SDK.Stats.AppVersion, versionWhenUpdateRequiredReceived.Value);

        // The program was closed over them.
        if (rewardMustBeReceived) FinishCurrentUpdateRequest();
        gameServer.RegisterInitCallHandler(OnGameServerInitCallCompleted);
    }

    /// <summary>Pays what the player has earned, once.</summary>
    public void FinishCurrentUpdateRequest()
    {
        var isEarned = PlayerAgreedToUpdate;
        ForgetAnswer();
        if (isEarned) appUpdateRewardsHelper.GivePendingRewards(Rewards, AppUpdatesAnalytics.RewardScreen(IsForceUpdate));
    }

    /// <summary>A version that cannot be read keeps nobody from playing.</summary>
    static bool IsNewer(string running, string? asked)
    {
        var (now, then) = (new SemanticVersion(running), new SemanticVersion(asked ?? ""));
        return !now.IsValid || !then.IsValid || then < now;
    }

    void ForgetAnswer() => (PlayerAgreedToUpdate, RewardMustBeReceived) = (false, false);

    void OnGameServerInitCallCompleted(InitCallResponse response)
    {
        if (response.UpdateRequired is { } request)
        {
            if (DidUpdate) FinishCurrentUpdateRequest();
            appUpdateRequestSettingsProvider.UpdateSettings(request);
            versionWhenUpdateRequiredReceived.Value = SDK.Stats.AppVersion;
            DidUpdate = false;
        }
        else if (!DidUpdate)
        {
            appUpdateRequestSettingsProvider.UpdateSettings(null);
            ForgetAnswer();
        }
    }
}

/*
 * Pays for an update the player agreed to, after the game returns on a newer version. It opens the
 * reward screen and leaves the paying to AppUpdatesFlow once that screen has closed.
 */
namespace Tiles;

/// <summary>Hands over what the update was to bring.</summary>
public sealed class RewardsAfterUpdateFlow(AppUpdatesFlow appUpdatesFlow, NavigationContainer navigationContainer) : IOverlayFlow
{
    public int Order => 1;

    public async Task DisplayFlow()
    {
        if (!appUpdatesFlow.DidUpdate || !appUpdatesFlow.PlayerAgreedToUpdate || navigationContainer.SceneNavigation is not { } navigation) return;
        appUpdatesFlow.RewardMustBeReceived = true;
        AppUpdatesAnalytics.LogUpdateRewardScreenShown(appUpdatesFlow.IsForceUpdate);
        try
        {
            await navigation.Push<RewardsScreen, RewardsScreenIntent>(new()
            {
                RewardResultData = RewardProcessor.GetRecursiveRewardResult(appUpdatesFlow.Rewards),
                Title = "update/done",
            }).CloseTask;
            AppUpdatesAnalytics.LogClickUpdatePopupCollectButton(appUpdatesFlow.IsForceUpdate);
        }
        finally
        {
            // Runs also when the screen fails. It clears the stored agreement before paying, so a
            // second run of DisplayFlow returns early.
            appUpdatesFlow.FinishCurrentUpdateRequest();
        }
    }
}

/*
 * Leads back to the daily challenges with the displayed scrapbook's id, or -1 without one; both
 * arguments are ignored.
 */
namespace Tiles;

public sealed class HomeScreenTransitionDailyChallenge(INavigationHelper navigationHelper, IDailyChallengeModel dailyChallengeModel) : IHomeScreenTransition
{
    const int NoScrapbook = -1;

    public Task ShowHomeScreen(string screenSource, int levelNumber) =>
        navigationHelper.ShowDailyChallengesScreen(dailyChallengeModel.DisplayedScrapbook?.Id ?? NoScrapbook);
}

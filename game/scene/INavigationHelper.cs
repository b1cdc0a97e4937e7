namespace Tiles;

/// <summary>Leads to the places where games are chosen.</summary>
public interface INavigationHelper
{
    event Action? ShowingMapStarted;
    event Action? MapShown;

    Task ShowMap(string screenSource, int levelNumber);
    Task ShowDailyChallengesScreen(int scrapbookId);
}

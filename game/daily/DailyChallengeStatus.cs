namespace Tiles;

public enum DailyChallengeStatus
{
    HasCurrentScrapbook = 0,
    NoCurrentHasUpcoming = 1,
    NoScrapbooksOnline = 2,
    NoScrapbooksOffline = 3,

    /// <summary>The pictures of the current scrapbook are still to be downloaded.</summary>
    WaitingForAssets = 4,

    /// <summary>The current scrapbook lacks levels.</summary>
    InvalidData = 5,

    NoCurrentHasPast = 6,
}

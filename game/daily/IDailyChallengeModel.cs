namespace Tiles;

/// <summary>The daily challenge as the rest of the game sees it.</summary>
public interface IDailyChallengeModel
{
    /// <summary>The one that runs now, as of the last update; null without one.</summary>
    Scrapbook? CurrentScrapbook { get; set; }

    /// <summary>The one that the player looks at, current or past.</summary>
    Scrapbook? DisplayedScrapbook { get; set; }

    bool IsCurrentScrapbookDisplayed { get; }

    /// <summary>The one whose segments are played: what the player looks at, else the current one.</summary>
    Scrapbook? PlayedScrapbook { get; }

    bool IsUnlocked { get; }

    /// <summary>In the player's time. The end of all time while the daily challenge is locked.</summary>
    DateTime UnlockingTime { get; set; }

    /// <summary>The player has won the next segment of the scrapbook that is played.</summary>
    void CompleteCurrentLevel();

    /// <summary>Looks for the scrapbook that runs now, unless a level of one is being played.</summary>
    DailyChallengeStatus UpdateCurrentScrapbook();

    DailyChallengeStatus GetStatus();

    /// <summary>It needs the network first.</summary>
    bool CantShowDcScreen();

    bool WaitingForMoreAdventures();

    Scrapbook? GetScrapbook(int id);

    /// <summary>When the next one begins, as far as the server has announced it.</summary>
    DateTime? NextScrapbookStart { get; }

    /// <summary>In the order in which they are leafed through, the current one last.</summary>
    IReadOnlyList<int> GetPastAndCurrentScrapbookIds();

    /// <summary>The one that runs at this time, whether the player may see it or not.</summary>
    Scrapbook? GetClosestScrapbook(DateTime dateTime);

    bool HasCurrentRewardsFor(Scrapbook scrapbook);

    /// <summary>Shows what the last segment has earned. Ends when the player has it.</summary>
    /// <param name="pictureViews">Of all pictures of the displayed scrapbook.</param>
    Task GiveCurrentRewards(IReadOnlyList<DailyChallengePicture> pictureViews);

    /// <summary>Gives what is left from earlier segments, without a show.</summary>
    void GiveExpiredRewards();
}

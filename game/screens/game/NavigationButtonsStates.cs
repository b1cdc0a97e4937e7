namespace Tiles;

/// <summary>Where the bar of buttons stands, and so which of them it shows.</summary>
public enum NavigationButtonsStates
{
    SagaMapDcOn,
    DailyChallenge,
    Game,
    EmptyScrapbook,
    SagaMapDcOff,
    DailyChallengeCompleted,
    PastScrapbook,
    DailyChallengeLocked,
}

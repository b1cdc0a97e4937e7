namespace Tiles;

/// <summary>Where the bar stands, and what can be done there.</summary>
public enum NavigationButtonsStates
{
    SagaMapDcOn = 0,
    DailyChallenge = 1,
    Game = 2,
    EmptyScrapbook = 3,
    SagaMapDcOff = 4,
    DailyChallengeCompleted = 5,
    PastScrapbook = 6,
    DailyChallengeLocked = 7,
}

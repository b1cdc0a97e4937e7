namespace Tiles;

/// <summary>Logs what the player does on the screens of an event.</summary>
public interface ILiveOpsEventAnalytics
{
    string ConfirmationScreenName { get; }

    void LogConfirmationScreenInteraction(
        string screenName, int levelNumber, string? gameTypeFlow, bool isHardLevelVisuals, bool isBoughtWithCoins);
}

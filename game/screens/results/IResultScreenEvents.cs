namespace Tiles;

/// <summary>The part that timed events have in the end of a game.</summary>
public interface IResultScreenEvents
{
    /// <summary>The one event that the result screen shows, chosen when it opens. Null when none concerns this game.</summary>
    IResultScreenEvent? GetEvent(GameCompletionResult result, bool isRepeatedLevel);

    /// <summary>Tells a player who gives up what gets lost. False when nothing does; then nobody was asked.</summary>
    /// <param name="result">Only who can still go on is asked.</param>
    /// <param name="adPlacementForRevive">The advert that may pay for going on.</param>
    /// <param name="onPopupClose">The player gives up all the same.</param>
    /// <param name="onReviveFinish">The player goes on.</param>
    bool ShowConfirmationScreen(GameCompletionResult result, string adPlacementForRevive, Action onPopupClose, Action onReviveFinish);
}

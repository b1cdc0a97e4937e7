/*
 * Answers null and false, so the result screen shows no event, and its buttons act without asking
 * first.
 */
namespace Tiles;

/// <summary>No event is on.</summary>
public sealed class EmptyResultScreenEvents : IResultScreenEvents
{
    public IResultScreenEvent? GetEvent(GameCompletionResult result, bool isRepeatedLevel) => null;

    public bool ShowConfirmationScreen(GameCompletionResult result, string adPlacementForRevive, Action onPopupClose, Action onReviveFinish) => false;
}

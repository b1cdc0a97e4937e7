using Halvark;

namespace Tiles;

/// <summary>Shows the popups that are due on the way to a screen.</summary>
public sealed class PopupManagerHelper(PopupManager popupManager) : IPopupManagerHelper
{
    /// <param name="incrementGameStartCount">On the way to a game.</param>
    public Task ShowPopups(string sourceScreen, bool incrementGameStartCount)
    {
        if (incrementGameStartCount) popupManager.IncrementGameStartCount();
        return popupManager.ShowPopups(sourceScreen);
    }
}

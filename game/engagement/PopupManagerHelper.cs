namespace Tiles;

/// <summary>Shows the popups that are due on the way to a screen. There are none yet.</summary>
public sealed class PopupManagerHelper : IPopupManagerHelper
{
    public Task ShowPopups(string sourceScreen, bool incrementGameStartCount) => Task.CompletedTask;
}

namespace Tiles;

/// <summary>Shows the popups that are due on the way to a screen.</summary>
public interface IPopupManagerHelper
{
    Task ShowPopups(string sourceScreen, bool incrementGameStartCount);
}

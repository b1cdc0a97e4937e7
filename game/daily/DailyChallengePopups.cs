using Halvark.UI;

namespace Tiles;

/// <summary>What the daily challenge has to tell the player, at most one piece of news a day.</summary>
public sealed class DailyChallengePopups(INavigation navigation)
{
    /// <summary>True when the player leaves it for the daily challenge, as with the other two.</summary>
    public Task<bool> ShowDcUnlockedPopup() => Task.FromResult(false);

    public Task<bool> TryShowNewScrapbookStartedPopup() => Task.FromResult(false);

    public Task<bool> TryShowScrapbookReminderPopup() => Task.FromResult(false);

    /// <summary>All is played; the next scrapbook is still to come.</summary>
    public Task ShowDcMoreAdventuresPopup() =>
        ShowMessage("daily_challenge/more_adventures_soon_popup/title", "daily_challenge/more_adventures_soon", "button/ok");

    /// <summary>The scrapbook has not arrived yet.</summary>
    public Task ShowDcRequiresInternetPopup() => ShowMessage(
        "daily_challenge/warning_internet_required/title", "daily_challenge/warning_internet_required", "daily_challenge/warning_back_to_map_button");

    Task ShowMessage(string title, string message, string button) => navigation.ShowPopup<SimplePopup>(
        new() { TitleKey = title, MessageKey = message, YesButtonTextKey = button, HasNoButton = false });
}

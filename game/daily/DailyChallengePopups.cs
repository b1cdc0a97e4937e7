using Halvark.UI;

namespace Tiles;

/// <summary>What the daily challenge has to tell the player. Of its news there is one piece a day, whichever comes first.</summary>
public sealed class DailyChallengePopups(INavigation navigation, IDailyChallengeModel dailyChallengeModel, IDateTimeProvider clock)
{
    /// <summary>With less there is no point in calling the player.</summary>
    static readonly TimeSpan TimeForLevel = TimeSpan.FromMinutes(15);

    readonly PreferenceValueDateTimeLocal lastDailyReminderDate = new("dc_last_daily_reminder_date");

    static DailyChallengeConfig Config => TileGameConfig.DailyChallengeConfig;

    DateTime Today => DateTime.SpecifyKind(clock.CurrentDateTime.Date, DateTimeKind.Local);

    bool DailyReminderShownToday => lastDailyReminderDate.Value.Date == Today;

    /// <summary>True when the player leaves it for the daily challenge, as with the other two.</summary>
    public Task<bool> ShowDcUnlockedPopup()
    {
        MarkReminderAsShownToday();

        // It announces the scrapbook, too.
        if (GetCurrentScrapbook() is { } scrapbook) scrapbook.IsPlayerNotified = true;
        return ShowNews("daily_challenge/unlock_popup_message", "Daily_Challenge_Unlocked");
    }

    public async Task<bool> TryShowNewScrapbookStartedPopup()
    {
        if (!Config.EnableNewScrapbookStartedPopup || DailyReminderShownToday || GetCurrentScrapbook() is not { IsPlayerNotified: false } scrapbook) return false;
        scrapbook.IsPlayerNotified = true;
        MarkReminderAsShownToday();
        var description = scrapbook.Config?.NewDcDescriptionKey;
        return await ShowNews(string.IsNullOrEmpty(description) ? ScrapbookEventConfig.DefaultNewDcDescriptionKey : description, "Daily_Challenge_New_Scrapbook");
    }

    public async Task<bool> TryShowScrapbookReminderPopup()
    {
        if (!Config.EnableEverydayReminderPopup || DailyReminderShownToday || GetCurrentScrapbook() is not { } scrapbook) return false;
        if (TimeFormatHelper.GetRemainingDcTimeForToday(scrapbook.TimeRemaining, clock) < TimeForLevel) return false;

        // The first day belongs to the news of the scrapbook itself.
        if (Config.EnableNewScrapbookStartedPopup && scrapbook.StartTime.Date == Today) return false;
        if (scrapbook.GetCurrentSegmentState() is not (DailyChallengeSegmentState.Unlockable or DailyChallengeSegmentState.Playable)) return false;
        MarkReminderAsShownToday();
        return await navigation.Push<DailyChallengeReminderScreen>().CloseTask;
    }

    /// <summary>All is played; the next scrapbook is still to come.</summary>
    public Task ShowDcMoreAdventuresPopup() =>
        ShowMessage("daily_challenge/more_adventures_soon_popup/title", "daily_challenge/more_adventures_soon", "button/ok");

    /// <summary>The scrapbook has not arrived yet.</summary>
    public Task ShowDcRequiresInternetPopup() => ShowMessage(
        "daily_challenge/warning_internet_required/title", "daily_challenge/warning_internet_required", "daily_challenge/warning_back_to_map_button");

    void MarkReminderAsShownToday() => lastDailyReminderDate.Value = Today;

    /// <summary>Null when there is none that the player could open now.</summary>
    Scrapbook? GetCurrentScrapbook() =>
        Config.Enabled && dailyChallengeModel.IsUnlocked && dailyChallengeModel.UpdateCurrentScrapbook() == DailyChallengeStatus.HasCurrentScrapbook
            ? dailyChallengeModel.CurrentScrapbook
            : null;

    Task<bool> ShowNews(string descriptionKey, string screenName) => navigation.Push<NewDailyChallengeMessageScreen, NewDailyChallengeMessageIntent>(
        new(descriptionKey, screenName)).CloseTask;

    Task ShowMessage(string title, string message, string button) => navigation.ShowPopup<SimplePopup>(
        new() { TitleKey = title, MessageKey = message, YesButtonTextKey = button, HasNoButton = false });
}

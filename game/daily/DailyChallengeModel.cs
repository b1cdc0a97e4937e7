/*
 * Picks the scrapbook to play from the events of ScrapbookEventManager, and keeps in the
 * preferences when the daily challenge was unlocked. UpdateCurrentScrapbook chooses
 * CurrentScrapbook by the clock; GetStatus only judges the choice already stored, so whoever needs
 * a fresh answer updates first. DisplayedScrapbook is set from outside and goes before the current
 * one in play, while rewards are given for it alone. The unlocking time decides which past
 * scrapbooks stay visible.
 */
using Engine;
using Halvark;
using Halvark.ProgressionEvents;

namespace Tiles;

/// <summary>Decides which scrapbooks the player sees, and which one is the current one.</summary>
public sealed class DailyChallengeModel(
    ScrapbookEventManager scrapbookEventManager,
    DailyChallengeRewards rewards,
    IDailyChallengeAssetProvider assetProvider,
    Blocks blocks,
    INetworkStateProvider networkStateProvider,
    IDateTimeProvider clock) : IDailyChallengeModel
{
    const string UnlockingTimePrefsKey = "daily_challenge_unlocking_time";

    /// <summary>Earlier versions did not remember when.</summary>
    const string UnlockedPrefsKey = "is_daily_challenge_unlocked";

    const int NoScrapbook = -1;

    public Scrapbook? CurrentScrapbook { get; set; }

    public Scrapbook? DisplayedScrapbook { get; set; }

    public bool IsCurrentScrapbookDisplayed => DisplayedScrapbook == null || DisplayedScrapbook.Id == CurrentScrapbook?.Id;

    public Scrapbook? PlayedScrapbook => DisplayedScrapbook ?? CurrentScrapbook;

    /// <summary>
    /// Reading this can write: a player with only the old flag gets an unlocking time stored here,
    /// and the flag is deleted.
    /// </summary>
    public bool IsUnlocked
    {
        get
        {
            if (App.Current.Preferences.Has(UnlockingTimePrefsKey)) return true;
            if (!PreferencesEx.GetBool(UnlockedPrefsKey)) return false;
            FixUnlockingTimeForOldVersions();
            return true;
        }
    }

    public DateTime UnlockingTime
    {
        get
        {
            // While locked, the latest possible time keeps scrapbooks that end before it out of
            // the visible list.
            if (!App.Current.Preferences.Has(UnlockingTimePrefsKey)) return DateTime.MaxValue;
            var time = App.Current.Clock.ToLocal(PreferencesEx.GetDateTime(UnlockingTimePrefsKey));
            // The clock was ahead then. No scrapbook before that time would be seen.
            return time <= Now ? time : UnlockingTime = Now;
        }

        // The times of events are read off the player's clock, whatever zone they were written with.
        set
        {
            PreferencesEx.SetDateTime(UnlockingTimePrefsKey, DateTime.SpecifyKind(value, DateTimeKind.Local));
            App.Current.Preferences.Save();
        }
    }

    /// <summary>
    /// The cast to a nullable makes Min give null for an empty list instead of throwing. A
    /// scrapbook starting exactly now still counts as next, since GetScrapbookId wants a start
    /// strictly before the time.
    /// </summary>
    public DateTime? NextScrapbookStart => Events.Where(it => it.StartTime >= Now).Min(it => (DateTime?)it.StartTime);

    DateTime Now => clock.CurrentDateTime;

    /// <summary>Without those whose description the device has lost.</summary>
    IEnumerable<ProgressionEventModel<ScrapbookEventConfig, ScrapbookEventLevelConfig>> Events =>
        scrapbookEventManager.Events.Values.Select(scrapbookEvent => scrapbookEvent.Data).OfType<ProgressionEventModel<ScrapbookEventConfig, ScrapbookEventLevelConfig>>();

    public void CompleteCurrentLevel() => PlayedScrapbook?.SetCurrentLevelCompleted();

    public DailyChallengeStatus UpdateCurrentScrapbook()
    {
        // While blocked, the scrapbook chosen earlier stays current, even past its end; the status
        // is worked out all the same.
        if (!blocks.ScrapbookUpdateBlock.IsBlocked)
        {
            var id = GetScrapbookId(Now);
            // Without an unlocking time a running scrapbook is not visible, so there is no current
            // one. NoScrapbook ends in null as well.
            CurrentScrapbook = GetAllVisibleScrapbooksIds().Contains(id) ? GetScrapbook(id) : null;
        }

        return GetStatus();
    }

    public DailyChallengeStatus GetStatus()
    {
        if (CurrentScrapbook == null)
        {
            if (GetPastAndCurrentScrapbookIds().Count > 0) return DailyChallengeStatus.NoCurrentHasPast;
            if (NextScrapbookStart != null) return DailyChallengeStatus.NoCurrentHasUpcoming;
            return networkStateProvider.IsConnected ? DailyChallengeStatus.NoScrapbooksOnline : DailyChallengeStatus.NoScrapbooksOffline;
        }

        if (!CurrentScrapbook.HasLevelsData()) return DailyChallengeStatus.InvalidData;
        return scrapbookEventManager.GetEventStatus(scrapbookEventManager.Events[CurrentScrapbook.Id])
            is ProgressionEventStatus.NoAssetsOnline or ProgressionEventStatus.NoAssetsOffline
            ? DailyChallengeStatus.WaitingForAssets
            : DailyChallengeStatus.HasCurrentScrapbook;
    }

    public bool CantShowDcScreen() => GetStatus() is DailyChallengeStatus.NoScrapbooksOffline or DailyChallengeStatus.WaitingForAssets;

    public bool WaitingForMoreAdventures() =>
        GetStatus() is DailyChallengeStatus.NoCurrentHasUpcoming or DailyChallengeStatus.NoScrapbooksOnline or DailyChallengeStatus.NoCurrentHasPast;

    /// <summary>
    /// Each call builds a new object, so compare scrapbooks by Id, as IsCurrentScrapbookDisplayed
    /// does.
    /// </summary>
    public Scrapbook? GetScrapbook(int id) =>
        scrapbookEventManager.Events.GetValueOrDefault(id) is { Data: not null } scrapbookEvent ? new(scrapbookEvent, assetProvider, clock, id) : null;

    public IReadOnlyList<int> GetPastAndCurrentScrapbookIds()
    {
        if (!IsUnlocked) return [];
        var visible = GetAllVisibleScrapbooksIds();
        if (CurrentScrapbook == null) return visible;
        var current = visible.IndexOf(CurrentScrapbook.Id);
        if (current < 0) throw new InvalidOperationException("Current scrapbook Id is not a part of visible scrapbook ids list.");
        // The list is ordered by end, so this drops those that have begun but end after the
        // current one: of 3, 5 and 8 with 5 current, 3 and 5 remain.
        return visible[..(current + 1)];
    }

    /// <summary>
    /// Not the nearest but the one running at that time, or null. Visibility is not checked, so it
    /// answers even while the daily challenge is locked.
    /// </summary>
    public Scrapbook? GetClosestScrapbook(DateTime dateTime) => GetScrapbook(GetScrapbookId(dateTime));

    public bool HasCurrentRewardsFor(Scrapbook scrapbook) => rewards.HasCurrentRewards(scrapbook);

    public Task GiveCurrentRewards(IReadOnlyList<DailyChallengePicture> pictureViews) =>
        DisplayedScrapbook == null ? Task.CompletedTask : rewards.GiveCurrentRewards(DisplayedScrapbook, pictureViews);

    public void GiveExpiredRewards() => rewards.GiveExpiredRewards(DisplayedScrapbook);

    /// <summary>Those that began, and did not end before the daily challenge was unlocked; the earliest end comes first.</summary>
    List<int> GetAllVisibleScrapbooksIds()
    {
        var unlockingTime = UnlockingTime;
        return [.. Events.Where(it => it.StartTime <= Now && it.EndTime >= unlockingTime).OrderBy(it => it.EndTime).ThenBy(it => it.Priority).Select(it => it.Id)];
    }

    /// <summary>
    /// Both bounds are strict. When several run at once the highest priority wins: 5 goes before 1.
    /// </summary>
    int GetScrapbookId(DateTime dateTime) =>
        Events.Where(it => it.StartTime < dateTime && it.EndTime > dateTime).OrderByDescending(it => it.Priority).FirstOrDefault()?.Id ?? NoScrapbook;

    /// <summary>The earliest scrapbook in which the player has won anything stays in sight.</summary>
    void FixUnlockingTimeForOldVersions()
    {
        var start = Events.OrderBy(it => it.StartTime).FirstOrDefault(it => GetScrapbook(it.Id)!.Progress > 0)?.StartTime;
        // Without any progress start is null, the comparison is false, and Now is taken. The
        // setter saves before the old flag goes, so a program that ends in between still finds the
        // player unlocked.
        UnlockingTime = start <= Now ? start.Value : Now;
        App.Current.Preferences.Delete(UnlockedPrefsKey);
    }
}

/*
 * Counts the levels of the current day and averages those of earlier days. The constructor loads
 * everything from the preferences and is the one place where a day ends; after that, each
 * increment writes the new count straight back.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Keeps how many levels were played on each of the last days.</summary>
public sealed class DailyStatistics
{
    const string LastDayKey = "lastDayAppLaunched";
    const string LastDayLevelsPlayedKey = "lastDayLevelsPlayed";
    const string PreviousDaysStatisticsKey = "previousDaysStatistics";
    const int DaysKept = 20;

    readonly List<int> previousDaysStatistics;
    int currentLevelsPlayed;

    public DailyStatistics()
    {
        var now = App.Current.Clock.GetUtcNow().UtcDateTime;
        previousDaysStatistics = [.. (PreferencesEx.GetObject<List<int>>(PreviousDaysStatisticsKey) ?? []).TakeLast(DaysKept)];
        // Without a stored day the default is now, so the first launch counts as the same day and
        // adds nothing to the history.
        var lastDay = PreferencesEx.GetDateTime(LastDayKey, now);
        currentLevelsPlayed = App.Current.Preferences.Get(LastDayLevelsPlayedKey, 0);
        if (!App.Current.Preferences.Has(LastDayKey)) PreferencesEx.SetDateTime(LastDayKey, now);
        if (lastDay.Date == now.Date) return;

        // With 7 levels stored on the 3rd and a start on the 5th, 7 is added and the count begins
        // at 0. The 4th gets no entry, so the average covers only days on which the program was
        // started.
        previousDaysStatistics.Add(currentLevelsPlayed);
        currentLevelsPlayed = 0;
        PreferencesEx.SetObject(PreviousDaysStatisticsKey, previousDaysStatistics);
        PreferencesEx.SetDateTime(LastDayKey, now);
        App.Current.Preferences.Set(LastDayLevelsPlayedKey, 0);
    }

    public void IncrementLevelCount() => App.Current.Preferences.Set(LastDayLevelsPlayedKey, ++currentLevelsPlayed);

    /// <summary>0 before the first full day.</summary>
    public float GetAverageLevelsPerDay() => previousDaysStatistics.Count == 0 ? 0 : (float)previousDaysStatistics.Average();
}

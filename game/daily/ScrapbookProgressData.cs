using Engine;
using Halvark;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>
/// How far the player is in a scrapbook: when each of its segments was won, opened for an advert, and tried. All who ask
/// for a scrapbook share its one object, so that nobody saves over what another has added.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ScrapbookProgressData
{
    const string StateKey = "scrapbook_progress_state_";

    /// <summary>Earlier versions kept the dates in lists of their own.</summary>
    const string LegacyCompletedKey = "completed_segment_dates_";
    const string LegacyUnlockedKey = "unlocked_segment_dates_";

    IDateTimeProvider clock = null!;

    [JsonProperty("completed_segment_dates")]
    public List<DateTime> CompletedSegmentDates { get; private set => field = value ?? []; } = [];

    [JsonProperty("unlocked_segment_dates")]
    public List<DateTime> UnlockedSegmentDates { get; private set => field = value ?? []; } = [];

    [JsonProperty("attempt_dates")]
    public List<DateTime> AttemptDates { get; private set => field = value ?? []; } = [];

    [JsonProperty("id")]
    public int Id { get; private set; }

    /// <summary>Midnight of the player's day.</summary>
    DateTime Today => clock.CurrentDateTime.Date;

    public static ScrapbookProgressData Load(int id, IDateTimeProvider provider)
    {
        var progress = Find(id);
        progress.clock = provider;
        progress.BringBackToToday();
        return progress;
    }

    /// <summary>Whether this segment was won. For a scrapbook that nobody may have asked for yet.</summary>
    public static bool IsCompleted(int id, int segment) => segment < Find(id).CompletedSegmentDates.Count;

    /// <summary>
    /// What the segment earns lies in the preferences, and must be there first: without its segment a reward is dropped at
    /// the next start, but a segment without its reward would never pay.
    /// </summary>
    public void CompleteLevel()
    {
        CompletedSegmentDates.Add(clock.CurrentDateTime);
        App.Current.Preferences.Save(Save);
    }

    public void UnlockLevel() => Add(UnlockedSegmentDates);

    public void ScoreAttempt() => Add(AttemptDates);

    /// <summary>For the debug tools.</summary>
    public void OverrideCompletionDates(IEnumerable<DateTime> dateTimes)
    {
        CompletedSegmentDates = [.. dateTimes];
        Save();
    }

    public void Save() => SimpleStorage.Instance.Save($"{StateKey}{Id}", this);

    /// <summary>Lets the player begin the scrapbook anew.</summary>
    public void Drop()
    {
        foreach (var key in (string[])[StateKey, LegacyCompletedKey, LegacyUnlockedKey]) SimpleStorage.Instance.Delete($"{key}{Id}");
        CompletedSegmentDates = [];
        UnlockedSegmentDates = [];
    }

    public int GetSegmentsCompletedTodayCount() => CountToday(CompletedSegmentDates);

    public int GetTodayAttemptCount() => CountToday(AttemptDates);

    /// <summary>Whether the next segment can be played without an advert. What was opened on another day has closed again.</summary>
    public bool HasUnlockedSegment() =>
        GetSegmentsCompletedTodayCount() < CountToday(UnlockedSegmentDates) + TileGameConfig.DailyChallengeConfig.SegmentsCountFree;

    static ScrapbookProgressData Find(int id)
    {
        var loaded = App.Share<Dictionary<int, ScrapbookProgressData>>();
        return loaded.TryGetValue(id, out var progress) ? progress : loaded[id] = Read(id);
    }

    static ScrapbookProgressData Read(int id)
    {
        var progress = SimpleStorage.Instance.Load<ScrapbookProgressData>($"{StateKey}{id}") ?? new()
        {
            CompletedSegmentDates = SimpleStorage.Instance.Load<List<DateTime>>($"{LegacyCompletedKey}{id}")!,
            UnlockedSegmentDates = SimpleStorage.Instance.Load<List<DateTime>>($"{LegacyUnlockedKey}{id}")!,
        };
        progress.Id = id;
        return progress;
    }

    /// <summary>The clock was ahead once: what was played then would use up the pieces of a day that is still to come.</summary>
    void BringBackToToday()
    {
        var isChanged = false;
        foreach (var dates in (List<DateTime>[])[CompletedSegmentDates, UnlockedSegmentDates, AttemptDates])
        {
            for (var i = 0; i < dates.Count; i++)
            {
                if (dates[i] < Today.AddDays(1)) continue;
                dates[i] = clock.CurrentDateTime;
                isChanged = true;
            }
        }

        if (isChanged) Save();
    }

    void Add(List<DateTime> dates)
    {
        dates.Add(clock.CurrentDateTime);
        Save();
    }

    int CountToday(List<DateTime> dates) => dates.Count(date => date >= Today && date < Today.AddDays(1));
}

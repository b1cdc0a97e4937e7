/*
 * Joins the server's description of a scrapbook with the player's saved progress, and answers what
 * is played, shown and locked. The position is not stored: it is the number of completed dates in
 * ProgressStateData, and GetSegmentInfo turns it into a picture and a place within it.
 * GetCurrentSegmentState judges the next segment from today's counts and the time left.
 * GetSegmentModel spreads that over the segments, and GetPictureModels deals them out to the
 * pictures and adds sprites. SetCurrentLevelCompleted moves the position on by one.
 */
using Engine;
using Halvark;
using Halvark.ProgressionEvents;
using Picture = Halvark.ProgressionEvents.ProgressionEventLevel<Tiles.ScrapbookEventLevelConfig>;

namespace Tiles;

/// <summary>
/// A book of pictures. Each is cut into segments, and each segment is a level; they are counted through the whole book,
/// from 0. Objects of one scrapbook come and go, their progress is shared.
/// </summary>
public sealed class Scrapbook(ScrapbookEvent scrapbookEvent, IDailyChallengeAssetProvider assetProvider, IDateTimeProvider clock, int id)
{
    const string PlayerNotifiedKey = "player_notified_of_new_scrapbook_";
    const string LastFocusedPictureKey = "last_focused_picture_";

    /// <summary>A scrapbook that ends together with the day has no next one.</summary>
    static readonly TimeSpan LeastTimeAfterMidnight = TimeSpan.FromSeconds(1);

    public int Id => id;

    public ScrapbookProgressData ProgressStateData { get; } = ScrapbookProgressData.Load(id, clock);

    /// <summary>The player was told that there is a new scrapbook.</summary>
    public bool IsPlayerNotified
    {
        get => PreferencesEx.GetBool($"{PlayerNotifiedKey}{id}");
        set
        {
            PreferencesEx.SetBool($"{PlayerNotifiedKey}{id}", value);
            App.Current.Preferences.Save();
        }
    }

    /// <summary>Where the scrapbook opens next time.</summary>
    public int LastFocusedPictureIndex
    {
        get => App.Current.Preferences.Get($"{LastFocusedPictureKey}{id}", 0);
        set
        {
            App.Current.Preferences.Set($"{LastFocusedPictureKey}{id}", value);
            App.Current.Preferences.Save();
        }
    }

    /// <summary>
    /// Throws when the event has no data, and so do the members built on it, such as Pictures and
    /// Length. Only a missing Levels list is read as an empty book.
    /// </summary>
    public ProgressionEventModel<ScrapbookEventConfig, ScrapbookEventLevelConfig> Data =>
        scrapbookEvent.Data ?? throw new InvalidOperationException($"There is no description of scrapbook {id}.");

    public ScrapbookEventConfig? Config => Data.Config;

    public string? AssetBundleId => Data.AssetBundleMain;

    public string? CaptionLocalizationKey => Data.TitleTranslationKey;

    public DateTime StartTime => scrapbookEvent.State.StartTime;

    /// <summary>
    /// An end that has passed gives zero, not a negative span.
    /// </summary>
    public TimeSpan TimeRemaining => scrapbookEvent.State.EndTime is var end && end > clock.CurrentDateTime ? end - clock.CurrentDateTime : TimeSpan.Zero;

    public bool IsExpired => !scrapbookEvent.IsActive;

    public IReadOnlyList<Picture?> Pictures => Data.Levels ?? [];

    /// <summary>The number of all segments.</summary>
    public int Length => Pictures.Sum(picture => SegmentsOf(picture).Count);

    /// <summary>The segment to play next.</summary>
    public int CurrentSegmentIndex => ProgressStateData.CompletedSegmentDates.Count;

    public int MaxWonSegmentIndex => CurrentSegmentIndex - 1;

    /// <summary>
    /// True for an empty book as well, since 0 &gt;= 0.
    /// </summary>
    public bool AllSegmentsPassed => CurrentSegmentIndex >= Length;

    /// <summary>
    /// The cast comes before the division, which would otherwise be done in whole numbers and give
    /// 0 until the end.
    /// </summary>
    public float Progress => Length == 0 ? 0 : (float)CurrentSegmentIndex / Length;

    public int CurrentPictureIndex => GetPictureIndexForSegment(CurrentSegmentIndex);

    public int CurrentSegmentInPicture => GetIndexInPictureForSegment(CurrentSegmentIndex);

    /// <summary>Whether the scrapbook can be played to its end.</summary>
    public bool HasLevelsData() => Pictures.Count > 0 && Pictures.All(picture => SegmentsOf(picture).Count > 0);

    /// <summary>A segment behind the last one counts as the last.</summary>
    public (int Picture, int IndexInPicture) GetSegmentInfo(int targetSegment)
    {
        // Takes off the size of each picture until the rest fits. With pictures of 3 and 4
        // segments, segment 5 does not fit the first, leaves 2, and gives (1, 2).
        for (var i = 0; i < Pictures.Count; i++)
        {
            var size = SegmentsOf(Pictures[i]).Count;
            if (targetSegment < size) return (i, targetSegment);
            targetSegment -= size;
        }

        // Reached when the index is at or past Length: pictures of 3 and 4 segments give (1, 3). A
        // book without pictures gives (-1, -1).
        return (Pictures.Count - 1, SegmentsOf(Pictures.LastOrDefault()).Count - 1);
    }

    public int GetPictureIndexForSegment(int segment) => GetSegmentInfo(segment).Picture;

    public int GetIndexInPictureForSegment(int segment) => GetSegmentInfo(segment).IndexInPicture;

    public LevelConfig? GetLevelConfigForSegment(int segmentIndex) => Pictures.SelectMany(SegmentsOf).ElementAtOrDefault(segmentIndex);

    public void SetCurrentLevelCompleted()
    {
        // Must be read before CompleteLevel adds a date and so moves CurrentSegmentIndex;
        // afterwards the last segment of a picture would be taken for the first of the next.
        var (picture, segment) = GetSegmentInfo(CurrentSegmentIndex);
        if (segment == SegmentsOf(Pictures.ElementAtOrDefault(picture)).Count - 1)
        {
            TileGameAnalytics.LogDailyChallengePictureCompleted();
            if (picture == Pictures.Count - 1) TileGameAnalytics.LogDailyChallengeCompleted(id);
        }

        ProgressStateData.CompleteLevel();
    }

    public DailyChallengeSegmentState GetCurrentSegmentState()
    {
        if (AllSegmentsPassed) return DailyChallengeSegmentState.Completed;
        var config = TileGameConfig.DailyChallengeConfig;
        // Both config counts together are the day's limit: 1 free and 2 rewarded allow 3 wins.
        // Below it, HasUnlockedSegment decides: after one win and no unlock today, 1 < 0 + 1 is
        // false, so the next segment is Unlockable.
        if (ProgressStateData.GetSegmentsCompletedTodayCount() < config.SegmentsCountFree + config.SegmentsCountRewarded)
            return ProgressStateData.HasUnlockedSegment() ? DailyChallengeSegmentState.Playable : DailyChallengeSegmentState.Unlockable;

        var now = clock.CurrentDateTime;
        // The day's limit is reached, so the next chance comes after midnight. At 20:00 with 10
        // hours left, 6 remain past midnight and the timer is shown; with 4 left none remain, and
        // the segment is Locked.
        return TimeRemaining - (now.Date.AddDays(1) - now) > LeastTimeAfterMidnight
            ? DailyChallengeSegmentState.LockedWithTimer
            : DailyChallengeSegmentState.Locked;
    }

    /// <summary>One for each picture.</summary>
    public List<DailyChallengePictureModel> GetPictureModels()
    {
        var segments = GetSegmentModel();
        // Each ModelOf call takes its segments off the one shared queue, so the pictures must be
        // walked once and in book order.
        List<DailyChallengePictureModel> models = [.. Pictures.Select(picture => ModelOf(picture, segments))];
        SetPictureModelsSprites(models);
        return models;
    }

    /// <summary>One for each segment; when all are completed there is one more.</summary>
    public Queue<DailyChallengeSegmentModel> GetSegmentModel()
    {
        var current = GetCurrentSegmentState();
        // After 3 wins of 7, segments 0 to 2 are Completed, 3 has the current state and 4 to 6 are
        // Locked. After 7 wins, index 7 is added and carries the current state, then Completed.
        return new(Enumerable.Range(0, Math.Max(Length, CurrentSegmentIndex + 1)).Select(i => new DailyChallengeSegmentModel
        {
            State = i < CurrentSegmentIndex ? DailyChallengeSegmentState.Completed
                : i == CurrentSegmentIndex ? current
                : DailyChallengeSegmentState.Locked,
        }));
    }

    public void SetPictureModelsSprites(IReadOnlyList<DailyChallengePictureModel> pictureModels)
    {
        // Models are matched to pictures by position alone, so a list of another length is refused
        // whole and its sprites stay as they were.
        if (pictureModels.Count != Pictures.Count)
        {
            Log.Error($"Picture models number is incorrect: {Pictures.Count} != {pictureModels.Count}!");
            return;
        }

        // Without an asset the sprites are set to null, even where a model had one before.
        var asset = assetProvider.GetDailyChallengeAsset(AssetBundleId);
        foreach (var (model, picture) in pictureModels.Zip(Pictures)) model.Sprite = asset?.GetPictureSprite(picture?.Config?.ImageAssetKey);
    }

    static IReadOnlyList<LevelConfig> SegmentsOf(Picture? picture) => picture?.Config?.Segments ?? [];

    static DailyChallengePictureModel ModelOf(Picture? picture, Queue<DailyChallengeSegmentModel> allSegments)
    {
        // Dequeue throws on an empty queue; GetSegmentModel supplies at least Length entries,
        // which is the sum of these same counts.
        DailyChallengeSegmentModel[] segments = [.. SegmentsOf(picture).Select(_ => allSegments.Dequeue())];
        var completed = segments.Count(segment => segment.State == DailyChallengeSegmentState.Completed);
        // Also true for a picture without segments, 0 of 0, which then shows no counter.
        var isCompleted = completed == segments.Length;
        return new()
        {
            Segments = segments,
            CompletedSegments = completed,
            IsCompleted = isCompleted,
            HasRewards = picture != null && RewardProcessor.HasRewards(picture),
            ShouldShowCounter = !isCompleted && picture != null && picture.UsesSegmentRewards(),
        };
    }
}

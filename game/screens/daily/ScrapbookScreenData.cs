/*
 * Stores the states of the pieces under the id of their scrapbook, and rebuilds from them the
 * pictures as the player last saw them. Saving puts the pieces of all pictures in one list;
 * loading fits that list to the scrapbook, adjusts the pieces around the current one, and cuts it
 * up again by picture.
 */
using Halvark;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>What the player has seen of a scrapbook, to show at the next visit what has changed.</summary>
public sealed class ScrapbookScreenData
{
    const string Key = "previous_scrapbook_screen_data_";

    /// <summary>-1 before the first visit.</summary>
    public int ScrapbookId { get; init; } = -1;

    /// <summary>Of all pictures, one after the other.</summary>
    public List<DailyChallengeSegmentModel?>? Segments { get; init; }

    /// <summary>
    /// Rebuilt from Segments at each loading, so it is not stored.
    /// </summary>
    [JsonIgnore]
    public List<DailyChallengePictureModel> PictureModels { get; } = [];

    public static void SavePreviousScreenData(IEnumerable<DailyChallengePictureModel> pictureModels, int scrapbookId) => SimpleStorage.Instance.Save(
        $"{Key}{scrapbookId}", new ScrapbookScreenData { ScrapbookId = scrapbookId, Segments = [.. pictureModels.SelectMany(picture => picture.Segments)] });

    /// <param name="hasCurrentRewards">The player has not seen yet what the last segment pays, so its picture is not shown as completed.</param>
    public static ScrapbookScreenData LoadPreviousScreenData(Scrapbook scrapbook, bool hasCurrentRewards)
    {
        var data = SimpleStorage.Instance.Load<ScrapbookScreenData>($"{Key}{scrapbook.Id}") ?? new();
        // A first visit gives an object with id -1 and no pictures.
        if (data.Segments == null) return new();
        // Missing or unknown states become Locked, and the list gets exactly the scrapbook's
        // length: 3 saved pieces of 5 are followed by two Locked ones.
        var states = data.Segments.Select(segment => segment is { State: >= 0 and <= DailyChallengeSegmentState.Clear } ? segment.State : DailyChallengeSegmentState.Locked)
            .Concat(Enumerable.Repeat(DailyChallengeSegmentState.Locked, scrapbook.Length)).Take(scrapbook.Length).ToArray();
        var current = scrapbook.CurrentSegmentIndex;
        if (current < states.Length && states[current] == DailyChallengeSegmentState.Locked) states[current] = scrapbook.GetCurrentSegmentState();
        if (current > 0 && current <= states.Length && states[current - 1] == DailyChallengeSegmentState.Unlockable) states[current - 1] = DailyChallengeSegmentState.Playable;

        // -1 matches no picture, so without rewards none is held back.
        var unpaid = hasCurrentRewards ? scrapbook.GetPictureIndexForSegment(scrapbook.MaxWonSegmentIndex) : -1;
        var first = 0;
        data.PictureModels.AddRange(scrapbook.GetPictureModels());
        for (var i = 0; i < data.PictureModels.Count; i++)
        {
            var picture = data.PictureModels[i];
            var seen = states.AsSpan(first, picture.Segments.Length);
            first += seen.Length;
            picture.CompletedSegments = seen.ToArray().Count(IsWon);
            var isWhole = picture.CompletedSegments == seen.Length;
            // Won pieces are Clear in a whole picture, 4 of 4, and Completed in one with 3 of 4.
            for (var segment = 0; segment < seen.Length; segment++)
                picture.Segments[segment].State = !IsWon(seen[segment]) ? seen[segment] : isWhole ? DailyChallengeSegmentState.Clear : DailyChallengeSegmentState.Completed;
            picture.IsCompleted = isWhole && i != unpaid;
            picture.ShouldShowCounter = !picture.IsCompleted && scrapbook.Pictures[i]?.UsesSegmentRewards() == true;
        }

        return data;
    }

    static bool IsWon(DailyChallengeSegmentState state) => state >= DailyChallengeSegmentState.Completed;
}

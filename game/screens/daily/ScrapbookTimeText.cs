using Engine;

namespace Tiles;

static class ScrapbookTimeText
{
    /// <summary>How long the scrapbook stays, and how many of its pieces are left while there is time to win them all.</summary>
    public static string Of(Scrapbook scrapbook, TimeSpan timeLeft)
    {
        var config = TileGameConfig.DailyChallengeConfig;
        var remaining = scrapbook.Length - scrapbook.CurrentSegmentIndex;
        var time = TimeFormatHelper.FormatScrapbookTime(timeLeft);
        var winnable = (config.SegmentsCountFree + config.SegmentsCountRewarded) * (timeLeft.Days + 1) - scrapbook.ProgressStateData.GetSegmentsCompletedTodayCount();
        return remaining < 1 || winnable < remaining
            ? time
            : $"{time} {App.Current.Language.Translate("dc_timer/time_and_challenges")?.Replace("{Param0}", $"{remaining}")}";
    }
}

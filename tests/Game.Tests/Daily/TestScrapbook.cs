/*
 * Wraps the given pictures as levels of an event and makes a Scrapbook from it, with a clock that
 * moves only when a test sets it. The event's window is fixed from the clock at that moment, so
 * moving the clock afterwards walks through it.
 */
using Engine;
using Halvark.ProgressionEvents;

namespace Tiles.Tests;

/// <summary>A scrapbook that runs for some days, without a server.</summary>
static class TestScrapbook
{
    public const int Id = 7;

    public static Scrapbook Of(params ScrapbookEventLevelConfig[] pictures) => Of(new FixedClock(App.Current.Clock.LocalNow), pictures);

    public static Scrapbook Of(IDateTimeProvider clock, params ScrapbookEventLevelConfig[] pictures) => Ending(clock, daysLeft: 4.5, pictures);

    /// <summary>
    /// The event starts at yesterday's midnight. With 4.5 days left from noon it ends at a
    /// midnight, four full days after today.
    /// </summary>
    public static Scrapbook Ending(IDateTimeProvider clock, double daysLeft, params ScrapbookEventLevelConfig[] pictures)
    {
        var scrapbookEvent = new ScrapbookEvent();
        scrapbookEvent.SetDataAndState(new()
        {
            Id = Id,
            StartTime = clock.CurrentDateTime.Date.AddDays(-1),
            EndTime = clock.CurrentDateTime.AddDays(daysLeft),
            Levels = [.. pictures.Select(picture => new ProgressionEventLevel<ScrapbookEventLevelConfig> { Config = picture })],
        });
        return new(scrapbookEvent, new MockDailyChallengeAssetProvider(), clock, Id);
    }

    public sealed class FixedClock(DateTime now) : IDateTimeProvider
    {
        public DateTime CurrentDateTime { get; set; } = now;

        public DateTime CurrentUtcDateTime => App.Current.Clock.ToUtc(CurrentDateTime);
    }
}

/*
 * Checks how remaining times are written and when a day of the daily challenge ends. The texts are
 * compared for lengths on both sides of the unit limits, and a fixed clock makes the end of the
 * day predictable.
 */
using Engine;

namespace Tiles.Tests;

public class TimeFormatHelperTests
{
    /// <summary>
    /// Event texts show up to two units, but just the days at 7 and 123 days. Segment texts show
    /// one unit and leave days out, so 1 day and 2 hours give 02h. Fractions are cut off, and
    /// negative times count as zero.
    /// </summary>
    [Theory]
    [InlineData("00:00:59.5", "59s", "59s")]
    [InlineData("00:01:00", "01m 00s", "01m")]
    [InlineData("00:59:59", "59m 59s", "59m")]
    [InlineData("23:59:00", "23h 59m", "23h")]
    [InlineData("1.02:00:00", "01d 02h", "02h")]
    [InlineData("7.00:00:00", "07d", "00h")]
    [InlineData("123.04:00:00", "123d", "04h")]
    [InlineData("-00:05:00", "00s", "00s")]
    public void The_length_decides_the_units(string time, string eventText, string segmentText)
    {
        using var host = new TestHost();
        host.Frame(0);
        Assert.Equal((eventText, segmentText), (TimeFormatHelper.FormatLiveOpsEventEndTime(TimeSpan.Parse(time)), TimeFormatHelper.FormatSegmentTime(TimeSpan.Parse(time))));
        host.App.Language.Code = "ru";
        // Below a minute, or below zero, the Russian text must end in the letter for seconds.
        Assert.EndsWith(time[0] == '-' || time.StartsWith("00:00") ? "с" : "", TimeFormatHelper.FormatScrapbookTime(TimeSpan.Parse(time)));
    }

    [Fact]
    public void A_day_ends_at_midnight_or_with_its_scrapbook()
    {
        var clock = new Clock { CurrentDateTime = new(2026, 3, 2, 22, 30, 0) };
        // At 22:30 midnight is 1.5 hours away, which is less than two days. With one hour left the
        // scrapbook ends first.
        Assert.Equal(TimeSpan.FromHours(1.5), TimeFormatHelper.GetRemainingDcTimeForToday(TimeSpan.FromDays(2), clock));
        Assert.Equal(TimeSpan.FromHours(1), TimeFormatHelper.GetRemainingDcTimeForToday(TimeSpan.FromHours(1), clock));
    }

    sealed class Clock : IDateTimeProvider
    {
        public DateTime CurrentDateTime { get; init; }

        public DateTime CurrentUtcDateTime => CurrentDateTime;
    }
}

/*
 * Checks a stopwatch against a clock set by hand, so no real time passes. It runs when it has been
 * started and no reason to pause is left.
 */
namespace Tiles.Tests;

public class StopwatchTests
{
    [Fact]
    public void A_stopwatch_stands_still_while_anybody_holds_it()
    {
        var clock = new ManualClock();
        var stopwatch = new Stopwatch(new("test", true, true), clock);
        stopwatch.Start();
        clock.Seconds = 3;
        stopwatch.Pause("focus");
        stopwatch.Pause("game");
        clock.Seconds = 5;
        stopwatch.Unpause("focus");
        clock.Seconds = 13;
        stopwatch.Unpause("game");
        clock.Seconds = 15;
        // It ran from 0 to 3 and from 13 to 15; releasing "focus" at 5 was not enough.
        Assert.Equal(5, stopwatch.GetTime());

        stopwatch.Reset();
        // A pause set before Start holds too.
        stopwatch.Pause("game");
        stopwatch.Start();
        clock.Seconds = 20;
        Assert.Equal(0, stopwatch.GetTime());
        stopwatch.Unpause("game");
        clock.Seconds = 21;
        Assert.Equal(1, stopwatch.GetTime());
    }

    sealed class ManualClock : TimeProvider
    {
        public double Seconds { get; set; }

        /// <summary>
        /// Must fit GetTimestamp: 1000 ticks make one second.
        /// </summary>
        public override long TimestampFrequency => 1000;

        public override long GetTimestamp() => (long)(Seconds * TimestampFrequency);
    }
}

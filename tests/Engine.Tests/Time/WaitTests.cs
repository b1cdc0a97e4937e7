/*
 * Checks when Wait.Seconds, Wait.NextFrame and Wait.Until end, and which of the clock's times they
 * follow. Each test runs a first frame, then moves time by hand with Frame, Advance or Pause, so
 * that the frame in which a wait ends is known. Where a test looks at a wait from outside, it
 * turns it into a task, whose state can be read without awaiting it.
 */
using System.Globalization;

namespace Engine.Tests;

public class WaitTests
{
    [Fact]
    public void Waits_end_in_the_first_frame_at_or_after_their_time_and_in_its_order()
    {
        using var host = new TestHost();
        var ended = new List<string>();
        host.Frame(0);

        // Runs at once up to a wait that is not over yet, so "now" is in the list before another
        // frame has passed.
        async void Note(string name, ValueTask wait)
        {
            await wait;
            ended.Add(string.Create(CultureInfo.InvariantCulture, $"{name} {host.App.Clock.Time:0.000}"));
        }

        Note("late", Wait.Seconds(0.5));
        Note("early", Wait.Seconds(0.25));
        Note("next", Wait.NextFrame());
        Note("now", Wait.Seconds(0));
        Assert.Equal(["now 0.000"], ended);

        host.Frame(0.1);
        // Time goes from 0.1 to 1.0 in one step, past both 0.25 and 0.5. The two end in this frame
        // by due time, though "late" was started first.
        host.Frame(0.9);
        Assert.Equal(["now 0.000", "next 0.100", "early 1.000", "late 1.000"], ended);
    }

    [Fact]
    public void Game_time_has_a_longest_step_and_stands_still_while_minimised()
    {
        using var host = new TestHost();
        host.Frame(1);
        // A frame of 1 second moves game time by only 1/3, while RealDelta keeps the whole second.
        Assert.Equal(1 / 3f, host.App.Clock.GameTime, 5);
        Assert.Equal(1f, host.App.Clock.RealDelta, 5);

        var wait = Wait.Seconds(5).AsTask();
        host.Pause(true);
        host.Frame(0.1);
        var before = host.App.Clock.GameTime;
        host.Advance(10);
        Assert.Equal(before, host.App.Clock.GameTime);
        Assert.False(wait.IsCompleted);

        // The 10 seconds spent paused count for the wait: it ends within two frames, which add far
        // less than 5 seconds of game time.
        host.Pause(false);
        host.Frame(0.1);
        host.Frame(0.1);
        Assert.True(wait.IsCompleted);
    }

    [Fact]
    public void A_cancelled_wait_throws_at_once_and_its_source_can_be_used_again()
    {
        using var host = new TestHost();
        host.Frame(0);
        for (var round = 0; round < 3; round++)
        {
            using var stop = new CancellationTokenSource();
            var wait = Wait.Seconds(1, stop.Token).AsTask();
            stop.Cancel();
            Assert.True(wait.IsCanceled);

            // A new wait right after the cancelled one, in three rounds, would show a source that
            // still carries the cancellation.
            var other = Wait.Seconds(0.1).AsTask();
            host.Frame(0.2);
            Assert.True(other.IsCompletedSuccessfully);
        }
    }

    [Fact]
    public void A_condition_is_tested_once_a_frame_and_its_fault_reaches_the_waiter()
    {
        using var host = new TestHost();
        host.Frame(0);
        var tests = 0;
        // The condition is first tested in the call itself, so two frames bring the count to 3.
        var wait = Wait.Until(() => ++tests == 3).AsTask();
        Assert.Equal(1, tests);
        host.Frame(0.1);
        Assert.Equal(2, tests);
        host.Frame(0.1);
        Assert.True(wait.IsCompleted);

        // Stays false for the test made in the call, so that the throw comes later and has to
        // travel through the task.
        var failing = false;
        var broken = Wait.Until(() => failing ? throw new InvalidDataException() : false).AsTask();
        failing = true;
        Assert.Throws<InvalidDataException>(() => host.Complete(broken));
    }

    [Fact]
    public void Timers_of_the_clock_fire_in_game_frames()
    {
        using var host = new TestHost();
        host.Frame(0);
        // The clock serves as the TimeProvider: 1.5 seconds pass the first limit of 1 but not the
        // second of 2, which 2.5 seconds do.
        using var stop = new CancellationTokenSource(TimeSpan.FromSeconds(1), host.App.Clock);
        var late = new TaskCompletionSource().Task.WaitAsync(TimeSpan.FromSeconds(2), host.App.Clock);
        host.Advance(1.5);
        Assert.True(stop.IsCancellationRequested);
        Assert.False(late.IsCompleted);
        host.Advance(1);
        Assert.IsType<TimeoutException>(late.Exception!.InnerException);
    }

    [Fact]
    public void Waiting_frame_after_frame_allocates_nothing()
    {
        using var host = new TestHost();
        host.Frame(0);
        var stop = false;

        async void Loop()
        {
            while (!stop) await Wait.NextFrame();
        }

        for (var i = 0; i < 10; i++) Loop();
        // A second of frames comes first, so that one-time allocations are over before the
        // measuring starts.
        host.Advance(1);
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 300; i++) host.Frame(1 / 60.0);
        }));
        stop = true;
    }
}

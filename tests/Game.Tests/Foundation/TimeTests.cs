/*
 * Covers the parts that measure time: sessions, ticks at intervals and the stopwatches of a game.
 * Where the host is used, time passes just through its frames. The tick manager is driven directly
 * with the length of each frame, which makes the sums exact enough to check single ticks.
 */
using Engine;

namespace Tiles.Tests;

public class TimeTests
{
    [Fact]
    public void Whoever_comes_back_after_a_long_time_begins_a_session_with_an_id_of_its_own()
    {
        using var host = new TestHost();
        host.Start(ProjectScene.Recipe);
        host.Advance(1);
        var session = host.App.Scenes.Lasting.Container.Get<SessionHelper>();
        var first = session.CurrentSessionGuid;
        // Select runs as the result is compared, so the pause of 100 seconds comes before the one
        // of 400. The order matters: both are compared with the first id, and once it has changed,
        // later calls would be true as well.
        Assert.Equal([false, true], new[] { 100, 400 }.Select(HasNewId));

        bool HasNewId(int seconds)
        {
            host.Pause(true);
            // One short frame passes in the pause before the long one.
            host.Frame(0.1);
            host.Frame(seconds);
            host.Pause(false);
            host.Advance(1);
            return session.CurrentSessionGuid != first;
        }
    }

    [Fact]
    public void A_tick_a_second_carries_the_rest_over()
    {
        var manager = new ConfigurableTickableManager();
        var everySecond = new EverySecondTickable(manager);
        everySecond.Initialize();
        var ticks = 0;
        everySecond.Tick += () => ticks++;

        // 62 frames of 0.016 make 0.992 seconds, just short of a tick. The next one reaches 1.008
        // and leaves 0.008 over.
        for (var frame = 0; frame < 62; frame++) manager.Tick(0.016f);
        Assert.Equal(0, ticks);
        manager.Tick(0.016f);
        Assert.Equal(1, ticks);
        // The rest and 2.5 seconds make 2.508, which is worth two more ticks. The short frame
        // after it gives a tick that was put off the chance to come.
        manager.Tick(2.5f);
        manager.Tick(0.001f);
        Assert.Equal(3, ticks);

        // Disposing takes it off the manager, so the 5 seconds below raise nothing.
        everySecond.Dispose();
        manager.Tick(5);
        Assert.Equal(3, ticks);
    }

    [Fact]
    public void Groups_of_intervals_take_turns()
    {
        var manager = new ConfigurableTickableManager();
        var calls = new List<int>();
        manager.Register(new Every(5, calls));
        manager.Register(new Every(1, calls));
        // The result fits waits of 1, 5, 1 and 5 milliseconds one after the other, 12 in all. An
        // interval of 1 is therefore not called at each tick while another group waits for its
        // turn.
        for (var i = 0; i < 12; i++) manager.Tick(0.001f);
        Assert.Equal([1, 5, 1, 5], calls);
    }

    [Fact]
    public void The_time_of_a_game_leaves_out_pauses_and_other_windows()
    {
        using var host = new TestHost();
        var gamePause = new GamePause(Fake.Of<ITileGameAdManager>());
        var stopwatches = new StopwatchesContainer(gamePause);
        stopwatches.Initialize();
        host.Advance(1);
        // The restart drops the second that has passed before it.
        stopwatches.RestartStopwatch(StopwatchIds.Game);
        host.Advance(2.5);
        // Whole seconds are cut and not rounded, so 2.5 gives 2.
        Assert.Equal(2, stopwatches.GetTimeSeconds(StopwatchIds.Game));
        Assert.Equal(2500, stopwatches.GetTimeMilliseconds(StopwatchIds.Game));

        // The pause and the lost focus overlap. The first 5 seconds have both, the next 5 just the
        // lost focus, and neither counts, so 2.5 + 1 gives 3.5.
        gamePause.SetPause(true, "test");
        host.Focus(false);
        host.Advance(5);
        gamePause.SetPause(false, "test");
        host.Advance(5);
        host.Focus(true);
        host.Advance(1);
        Assert.Equal(3.5, stopwatches.GetTime(StopwatchIds.Game), 0.05);
        // An id that was never started gives 0 and doesn't throw.
        Assert.Equal(0, stopwatches.GetTime("unknown"));
    }

    sealed class Every(int interval, List<int> calls) : IConfigurableTickable
    {
        public int TickEveryNthMiliSecond => interval;

        public void ConfigurableTick() => calls.Add(interval);
    }
}

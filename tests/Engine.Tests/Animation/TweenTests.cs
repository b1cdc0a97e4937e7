/*
 * Steps tweens and sequences through a test host with known frame lengths and compares the values
 * they write with ones worked out by hand. The host and the object o are fields made anew for each
 * test, and the constructor enters the app before a test creates a tween. Some tests put o into a
 * scene, others animate it without one.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class TweenTests : IDisposable
{
    readonly TestHost host = new();
    readonly SceneObject o = new("o");

    public TweenTests() => host.App.Enter();

    public void Dispose() => host.Dispose();

    [Fact]
    public void It_reads_its_start_after_the_delay_and_ends_exactly()
    {
        host.Frame(0);
        host.App.Scenes.Lasting.Root.Add(o);
        var ended = 0;
        var tween = o.MoveXTo(10, 1).Ease(Ease.Linear).Delay(0.5f).OnEnd(() => ended++);
        host.Advance(0.25);
        o.Position = new(2, 0, 0);
        host.Advance(0.75);
        // After one second, half a second of it delay, the tween is half done: 2 + (10 - 2) * 0.5
        // = 6. Had it read its start when it was created, the result would be 5.
        Assert.Equal(6, o.Position.X, 2);
        Assert.Equal((true, 0), (tween.IsRunning, ended));
        host.Advance(0.5);
        Assert.Equal(10, o.Position.X, 3);
        Assert.Equal((false, 1), (tween.IsRunning, ended));
    }

    [Fact]
    public void Steps_of_a_sequence_follow_each_other_without_losing_time()
    {
        host.Frame(0);
        var calls = new List<string>();
        var values = new float[3];
        var sequence = new Sequence()
            .Then(Tween.To(o, () => values[0], v => values[0] = v, 1, 0.5f).Ease(Ease.Linear))
            .With(Tween.To(o, () => values[1], v => values[1] = v, 1, 0.4f).Ease(Ease.Linear))
            .Call(() => calls.Add("both ended"))
            .Pause(0.2f)
            .Then(Tween.To(o, () => values[2], v => values[2] = v, 1, 1f).Ease(Ease.Linear));
        host.Frame(0.1);
        Assert.Equal(0.2f, values[0], 4);
        Assert.Equal(0.25f, values[1], 4);
        for (var i = 0; i < 4; i++) host.Frame(0.28);
        Assert.Equal(["both ended"], calls);
        // 0.1 + 4 * 0.28 makes 1.22 seconds. The first two tweens take 0.5 together, as the longer
        // one decides, and the pause 0.2, which leaves 0.52 for the last. Time lost at any change
        // of step would lower this.
        Assert.Equal(0.52f, values[2], 3);
        host.Complete(sequence.Ended);
        Assert.Equal(1, values[2]);
    }

    [Fact]
    public void Killing_stops_or_finishes_and_ends_awaits_either_way()
    {
        host.Frame(0);
        var (a, b, ends) = (0f, 0f, 0);
        var stopped = Tween.To(o, () => a, v => a = v, 1, 1).OnEnd(() => ends++);
        var finished = new Sequence().Then(Tween.To(o, () => b, v => b = v, 1, 1)).Call(() => ends++);
        var waits = new[] { stopped.Ended, finished.Ended };
        host.Frame(0.1);
        stopped.Kill();
        var left = a;
        finished.Kill(finish: true);
        // Both waits end at once in Kill, without another frame, so nobody is left waiting for a
        // tween that was stopped.
        Assert.All(waits, wait => Assert.True(wait.IsCompleted));
        host.Frame(0.1);
        // A plain Kill keeps the value reached and skips OnEnd. With finish the end value is set
        // and the remaining calls run, hence one end and not two.
        Assert.Equal((left, 1f, 1), (a, b, ends));
    }

    [Fact]
    public void A_failing_end_action_holds_up_nobody()
    {
        // Hides the field of the same name, because this test needs a host that accepts logged
        // exceptions.
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Frame(0);
        var next = false;
        var sequence = new Sequence().Call(() => throw new InvalidDataException()).Call(() => next = true);
        host.Complete(sequence.Ended);
        Assert.True(next);
        Assert.Contains(host.Log, line => line.Exception is InvalidDataException);
    }

    [Fact]
    public void A_destroyed_owner_ends_its_tweens()
    {
        host.Frame(0);
        host.App.Scenes.Lasting.Root.Add(o);
        var tween = o.ScaleTo(2, 1);
        host.Frame(0.1);
        var scale = o.Scale;
        o.Destroy();
        host.Frame(0.1);
        Assert.False(tween.IsRunning);
        // The scale stays where the last frame before Destroy left it; the tween does not jump to
        // its end.
        Assert.Equal(scale, o.Scale);
    }

    [Fact]
    public void A_shake_ends_where_it_began()
    {
        host.Frame(0);
        o.Position = new(3, 4, 0);
        o.ShakePosition(0.5f, new(10, 10, 0));
        host.Advance(0.2);
        Assert.NotEqual(new Vector3(3, 4, 0), o.Position);
        host.Advance(0.4);
        // Compared without tolerance: the shake must put back the exact position and leave no
        // rounding error behind.
        Assert.Equal(new Vector3(3, 4, 0), o.Position);
    }

    [Fact]
    public void Eases_run_from_zero_to_one()
    {
        foreach (var ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, ((Easing)ease).At(0), 4);
            Assert.Equal(1, ((Easing)ease).At(1), 4);
            // Room on both sides of 0 to 1 lets an ease swing past its ends on the way.
            Assert.InRange(((Easing)ease).At(0.5f), -0.2f, 1.2f);
        }
    }
}

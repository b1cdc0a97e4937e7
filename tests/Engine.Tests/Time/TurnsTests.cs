/*
 * Queues 1000 numbered jobs on App.Current.Background, mixed with throwing ones and frames, then
 * restarts the host and checks order and log.
 */
namespace Engine.Tests;

public class TurnsTests
{
    [Fact]
    public void Work_on_another_thread_keeps_its_order_and_is_done_before_the_program_ends()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true, WorksBesideFrames = true });
        host.Frame(0.1);
        var work = App.Current.Background;
        var done = new List<int>();
        for (var i = 0; i < 1000; i++)
        {
            // Each job needs its own copy: a captured i is one variable shared by the whole loop
            // and would have moved on.
            var number = i;
            work.Do(() => done.Add(number)).Forget();
            if (i % 50 == 0) work.Do(() => throw new InvalidOperationException("no disk")).Forget();
            if (i % 100 == 0) host.Frame(0.01);
        }

        using var next = host.Restart();

        Assert.Equal(Enumerable.Range(0, 1000), done);
        Assert.Contains(host.Log, line => line.Kind == LogKind.Exception && line.Text.Contains("no disk"));
    }
}

namespace Engine;

/// <summary>Does beside the frames what would hold them up, one thing after the other. All is done before the program ends.</summary>
public sealed class Turns
{
    readonly Jobs jobs;

    /// <summary>Ends when all who wait for the newest work have heard of its end, so that the program does not end before that.</summary>
    Task last = Task.CompletedTask;
    Task? newest;

    internal Turns(Jobs jobs) => this.jobs = jobs;

    /// <summary>Nothing was begun or waits behind it.</summary>
    internal bool IsLast(Task work) => work == newest;

    /// <summary>The work must keep its hands off all that the main thread changes.</summary>
    public Task Do(Action work) => Do(() =>
    {
        work();
        return true;
    });

    public Task<T> Do<T>(Func<T> work)
    {
        var done = new TaskCompletionSource<T>();
        newest = done.Task;
        last = last.IsCompleted ? jobs.Run(Act) : last.ContinueWith(_ => Act(), TaskScheduler.Default);
        return done.Task;

        void Act()
        {
            try
            {
                done.SetResult(work());
            }
            catch (Exception e)
            {
                done.SetException(e);
            }
        }
    }
}

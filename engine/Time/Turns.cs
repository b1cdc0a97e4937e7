namespace Engine;

/// <summary>Does beside the frames what would hold them up, one thing after the other. All is done before the program ends.</summary>
public sealed class Turns
{
    readonly Jobs jobs;
    Task last = Task.CompletedTask;

    internal Turns(Jobs jobs) => this.jobs = jobs;

    /// <summary>Nothing was begun or waits behind it.</summary>
    internal bool IsLast(Task work) => work == last;

    /// <summary>The work must keep its hands off all that the main thread changes.</summary>
    public Task Do(Action work) => last = last.IsCompleted ? jobs.Run(work) : last.ContinueWith(_ => work(), TaskScheduler.Default);

    public Task<T> Do<T>(Func<T> work)
    {
        var turn = last.IsCompleted ? jobs.Run(work) : last.ContinueWith(_ => work(), TaskScheduler.Default);
        last = turn;
        return turn;
    }
}

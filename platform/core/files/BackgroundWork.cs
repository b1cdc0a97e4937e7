using Engine;

namespace Halvark;

/// <summary>
/// Does beside the frames what would hold them up, one thing after the other: mostly it writes files that stand alone. Those
/// that belong to others go through <see cref="Files.InTurn"/>. The program must say where the work is done. Without a place,
/// as in tests, all is done at once.
/// </summary>
public sealed class BackgroundWork
{
    List<Task> waiting = [];
    Task current = Task.CompletedTask;
    bool isBusy;

    public BackgroundWork() => App.Current.Quitting += Finish;

    public static BackgroundWork Shared => App.Share<BackgroundWork>();

    /// <summary>Runs work on another thread.</summary>
    public Func<Action, Task>? Beside { get; set; }

    /// <summary>The work must keep its hands off all that the main thread changes.</summary>
    public Task Do(Action work) => Add(new Task(work));

    public Task<T> Do<T>(Func<T> work) => Add(new Task<T>(work));

    T Add<T>(T job) where T : Task
    {
        if (Beside == null)
        {
            job.RunSynchronously();
            return job;
        }

        waiting.Add(job);
        if (!isBusy) Work().Forget();
        return job;
    }

    async Task Work()
    {
        isBusy = true;
        while (waiting.Count > 0)
        {
            var jobs = waiting;
            waiting = [];
            await (current = Beside!(() => jobs.ForEach(job => job.RunSynchronously())));
        }

        isBusy = false;
    }

    /// <summary>The program ends: nothing may be left for later.</summary>
    void Finish()
    {
        // While one part is awaited, the next may begin.
        while (!current.IsCompleted) current.GetAwaiter().GetResult();
        Beside = null;
        waiting.ForEach(job => job.RunSynchronously());
        waiting = [];
    }
}

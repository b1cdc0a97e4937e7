using Engine;

namespace Halvark;

/// <summary>
/// Reads and writes files beside the frames, one after the other. The program must say where that is: without a place, as in
/// tests, all work is done at once.
/// </summary>
public sealed class FileWork
{
    List<Task> waiting = [];
    Task current = Task.CompletedTask;
    bool isBusy;

    public FileWork() => App.Current.Quitting += Finish;

    public static FileWork Shared => App.Share<FileWork>();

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
        current.GetAwaiter().GetResult();
        Beside = null;
        waiting.ForEach(job => job.RunSynchronously());
        waiting = [];
    }
}

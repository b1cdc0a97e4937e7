using Engine;

namespace Halvark;

/// <summary>
/// Writes files beside the frames, one after the other. It needs a place to do so: without one, as in tests, all work is
/// done at once.
/// </summary>
public sealed class FileWork
{
    List<Action> waiting = [];
    Task current = Task.CompletedTask;
    bool isBusy;

    public FileWork() => App.Current.Quitting += Finish;

    public static FileWork Shared => App.Share<FileWork>();

    /// <summary>Runs work on another thread.</summary>
    public Func<Action, Task>? Beside { get; set; }

    /// <summary>The work must not touch what the main thread changes. A fault goes to the exception log.</summary>
    public void Do(Action work)
    {
        if (Beside == null)
        {
            Guard(work);
            return;
        }

        waiting.Add(work);
        if (!isBusy) Go().Forget();
    }

    async Task Go()
    {
        isBusy = true;
        while (waiting.Count > 0)
        {
            var now = waiting;
            waiting = [];
            await (current = Beside!(() => now.ForEach(Guard)));
        }

        isBusy = false;
    }

    /// <summary>The program ends: nothing may be left for later.</summary>
    void Finish()
    {
        current.GetAwaiter().GetResult();
        waiting.ForEach(Guard);
        waiting = [];
        Beside = null;
    }

    static void Guard(Action work)
    {
        try
        {
            work();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}

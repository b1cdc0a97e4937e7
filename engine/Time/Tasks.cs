namespace Engine;

public static class Tasks
{
    /// <summary>For a task that nobody awaits: a fault goes to the exception log.</summary>
    public static void Forget(this Task task)
    {
        if (!task.IsCompletedSuccessfully) _ = Watch(task);
    }

    public static void Forget(this ValueTask task)
    {
        if (!task.IsCompletedSuccessfully) _ = Watch(task.AsTask());
    }

    static async Task Watch(Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
            // Whoever waited has ended: nothing went wrong.
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}

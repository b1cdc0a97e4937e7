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

    /// <summary>For a step that must not stop the flow behind it, such as an advert: a fault is logged, and the flow goes on.</summary>
    public static Task OrGoOn(this Task task) => Watch(task);

    /// <summary>After a fault the answer is the type's default.</summary>
    public static async Task<T?> OrGoOn<T>(this Task<T> task)
    {
        await Watch(task);
        return task.IsCompletedSuccessfully ? task.Result : default;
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

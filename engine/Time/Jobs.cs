namespace Engine;

/// <summary>Work off the main thread. Only the engine itself uses it.</summary>
sealed class Jobs(bool atOnce)
{
    /// <summary>In tests the work runs at once on the test's own thread, so that nothing depends on luck.</summary>
    public Task Run(Action work)
    {
        if (!atOnce) return Task.Run(work);
        try
        {
            work();
            return Task.CompletedTask;
        }
        catch (Exception e)
        {
            return Task.FromException(e);
        }
    }

    public Task<T> Run<T>(Func<T> work)
    {
        if (!atOnce) return Task.Run(work);
        try
        {
            return Task.FromResult(work());
        }
        catch (Exception e)
        {
            return Task.FromException<T>(e);
        }
    }
}

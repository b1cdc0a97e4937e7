namespace Engine;

/// <summary>Raises events. A handler that fails is logged and does not keep the others from running.</summary>
static class Handlers
{
    public static void Raise(this Action? handlers)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers)) Guard(handler);
    }

    public static void Raise<T>(this Action<T>? handlers, T value)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(handlers)) Guard(() => handler(value));
    }

    public static void Guard(Action act)
    {
        try
        {
            act();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}

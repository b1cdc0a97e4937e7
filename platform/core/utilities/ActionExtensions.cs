using Engine;

namespace Halvark;

public static class ActionExtensions
{
    /// <summary>Runs every handler, though one of them fails.</summary>
    public static void SafeInvoke(this Action action)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(action)) Guard(handler);
    }

    public static void SafeInvoke<T>(this Action<T> action, T param)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(action)) Guard(() => handler(param));
    }

    static void Guard(Action handler)
    {
        try
        {
            handler();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}

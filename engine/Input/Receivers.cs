namespace Engine;

/// <summary>Who gets an event: the nearest object upwards with running components for it, and there all of them.</summary>
static class Receivers
{
    public static SceneObject? Nearest<T>(SceneObject? o, Func<T, bool>? takes = null) where T : class
    {
        for (; o != null; o = o.Parent)
        {
            for (var i = 0; i < o.Components.Count; i++)
            {
                if (o.Components[i] is T receiver && o.Components[i].IsRunning && takes?.Invoke(receiver) != false) return o;
            }
        }

        return null;
    }

    public static void Send<T>(SceneObject? o, Action<T, PointerEvent> act, PointerEvent e) where T : class
    {
        if (o is not { IsShown: true }) return;

        // A copy: one receiver may destroy the object, and the others still get the event.
        foreach (var component in o.Components.ToArray())
        {
            if (component is not T receiver || !component.Enabled) continue;
            try
            {
                act(receiver, e);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }
}

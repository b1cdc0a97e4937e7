/*
 * Keeps the running components that override a frame hook and calls those hooks.
 * Component.UpdateRunning adds and removes them; a new one waits in starting until StepStarted
 * calls its Start, and both frame steps pass over it until then. A component thus needs
 * StepStarted before it gets its first OnFrame.
 */
namespace Engine;

/// <summary>Calls the frame hooks of all running components, in the order of enabling.</summary>
sealed class Frames
{
    readonly List<Component> starting = [];
    readonly List<Component> started = [];
    readonly LiveList<Component> frame = new();
    readonly LiveList<Component> late = new();

    /// <summary>Some components have their first frame before them.</summary>
    public bool AreStarting => starting.Count > 0;

    public void Add(Component component, ComponentHooks hooks)
    {
        if (!component.IsStarted) starting.Add(component);
        if (hooks.Frame) frame.Add(component);
        if (hooks.LateFrame) late.Add(component);
    }

    public void Remove(Component component, ComponentHooks hooks)
    {
        if (!component.IsStarted) starting.Remove(component);
        if (hooks.Frame) frame.Remove(component);
        if (hooks.LateFrame) late.Remove(component);
    }

    public void StepStarted()
    {
        if (starting.Count == 0) return;
        // The batch moves to a second list, as OnStarted may enable further components, which land
        // in starting and wait for the next call.
        started.AddRange(starting);
        starting.Clear();
        foreach (var component in started) component.Start();
        started.Clear();
    }

    public void StepFrame(float delta) => Each(frame, static (component, delta) => component.RunFrame(delta), delta);

    public void StepLateFrame() => Each(late, static (component, _) => component.RunLateFrame(), 0);

    static void Each(LiveList<Component> components, Action<Component, float> hook, float delta)
    {
        // A hook may add components during the walk; the count taken here bounds this pass.
        var count = components.Count;
        for (var i = 0; i < count; i++)
        {
            if (components[i] is not { IsStarted: true } component) continue;
            try
            {
                hook(component, delta);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }

        components.Tidy();
    }
}

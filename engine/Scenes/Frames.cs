namespace Engine;

/// <summary>Calls the frame hooks of all running components, in the order of enabling.</summary>
sealed class Frames
{
    readonly List<Component> starting = [];
    readonly List<Component> started = [];
    readonly HookList frame = new();
    readonly HookList late = new();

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
        started.AddRange(starting);
        starting.Clear();
        foreach (var component in started) component.Start();
        started.Clear();
    }

    public void StepFrame(float delta) => frame.Each(static (component, delta) => component.RunFrame(delta), delta);

    public void StepLateFrame() => late.Each(static (component, _) => component.RunLateFrame(), 0);
}

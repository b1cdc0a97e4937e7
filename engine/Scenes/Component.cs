/*
 * Turns the state of an object and the component's own flag into hook calls. SceneObject attaches
 * a component, then calls Create and UpdateRunning; the latter compares the wanted state with
 * IsRunning and, on a change, signs on or off at Frames, ends routines and calls the hooks. Frames
 * in turn calls Start, RunFrame and RunLateFrame. Destroying goes through UpdateRunning and then
 * End, so OnDisabled precedes OnDestroyed.
 */
namespace Engine;

/// <summary>What an object does or shows. The hooks run in the order in which they stand here.</summary>
public abstract class Component
{
    readonly ComponentHooks hooks;
    List<Routine>? routines;
    SceneObject? owner;
    bool enabled = true;
    bool isCreated;

    protected Component() => hooks = ComponentHooks.Of(GetType());

    public SceneObject Object => owner ?? throw new InvalidOperationException($"{GetType().Name} belongs to no object yet.");

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (isCreated) UpdateRunning();
        }
    }

    /// <summary>Enabled and shown.</summary>
    public bool IsRunning { get; private set; }

    public bool IsDestroyed { get; private set; }

    internal bool IsAttached => owner != null;

    /// <summary>Running, and of a kind that <see cref="DrawOrder"/> looks at.</summary>
    internal bool IsSeen => IsRunning && hooks.IsSeen;

    internal bool IsStarted { get; private set; }

    protected virtual void OnCreated() { }

    protected virtual void OnEnabled() { }

    /// <summary>Runs once, before the first <see cref="OnFrame"/>.</summary>
    protected virtual void OnStarted() { }

    protected virtual void OnFrame(float delta) { }

    protected virtual void OnLateFrame() { }

    protected virtual void OnDisabled() { }

    protected virtual void OnDestroyed() { }

    /// <summary>For the engine's own components: what draws, plays or is met by pointers signs on here.</summary>
    private protected virtual void RunningChanged(bool running) { }

    /// <summary>Runs until it ends by itself or the component is switched off: then its token is cancelled.</summary>
    public Routine Run(Func<CancellationToken, Task> routine)
    {
        var started = new Routine();
        // A component that is not running gives back a routine that was not started, with
        // IsRunning false.
        if (!IsRunning) return started;
        (routines ??= []).Add(started);
        // Listed beforehand, because Start runs up to the first await at once and may already take
        // the routine off the list.
        _ = started.Start(routine, routines);
        return started;
    }

    public void Destroy()
    {
        if (IsDestroyed) return;
        UpdateRunning(ending: true);
        End();
        owner?.Remove(this);
    }

    internal void Attach(SceneObject to)
    {
        if (owner != null) throw new InvalidOperationException($"{GetType().Name} already belongs to '{owner.Name}'.");
        owner = to;
    }

    internal void Create()
    {
        // A tree's start walks a list collected beforehand; an earlier OnCreated may have
        // destroyed this component meanwhile.
        if (isCreated || IsDestroyed) return;
        isCreated = true;
        Guarded(static component => component.OnCreated());
    }

    internal void UpdateRunning(bool ending = false)
    {
        var running = !ending && enabled && isCreated && !IsDestroyed && Object.IsShown;
        if (running == IsRunning) return;
        // Set before the hooks: if OnEnabled sets Enabled to false, the nested call finds true
        // here and runs the way back.
        IsRunning = running;
        if (running)
        {
            if (hooks.Any) Object.Scene!.Frames.Add(this, hooks);
            Guarded(static component => component.RunningChanged(true));
            Guarded(static component => component.OnEnabled());
        }
        else
        {
            if (hooks.Any) Object.Scene!.Frames.Remove(this, hooks);
            StopRoutines();
            Guarded(static component => component.RunningChanged(false));
            Guarded(static component => component.OnDisabled());
        }
    }

    internal void End()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        // A component that was not created gets no OnDestroyed either.
        if (isCreated) Guarded(static component => component.OnDestroyed());
    }

    internal void Start()
    {
        // A component switched off by an earlier OnStarted is passed over and stays unstarted, so
        // Frames queues it again when it is next enabled.
        if (IsStarted || !IsRunning) return;
        IsStarted = true;
        Guarded(static component => component.OnStarted());
    }

    internal void RunFrame(float delta) => OnFrame(delta);

    internal void RunLateFrame() => OnLateFrame();

    void StopRoutines()
    {
        while (routines is { Count: > 0 })
        {
            var last = routines[^1];
            // Taken off before Stop, since cancelling can resume the routine at once, which then
            // removes itself from this same list.
            routines.RemoveAt(routines.Count - 1);
            last.Stop();
        }
    }

    /// <summary>
    /// Logs what a hook throws, so the rest of the state change still happens.
    /// </summary>
    void Guarded(Action<Component> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}

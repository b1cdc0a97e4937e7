/*
 * Calls the subclass's Apply at start and on each ScreenChanged until the object is destroyed.
 */
using Engine;

namespace Halvark.UI;

/// <summary>Fits its object to the screen, now and whenever that changes.</summary>
public abstract class ScreenFollower : Component
{
    ScreenManager? manager;

    /// <summary>
    /// Runs repeatedly, so an implementation that adds to a layout must remember what it has added.
    /// </summary>
    protected abstract void Apply(ScreenManager screen);

    protected override void OnStarted()
    {
        manager = ScreenManager.Instance;
        if (manager == null) return;
        manager.ScreenChanged += OnScreenChanged;
        OnScreenChanged();
    }

    protected override void OnDestroyed()
    {
        if (manager != null) manager.ScreenChanged -= OnScreenChanged;
    }

    /// <summary>
    /// Reached only after OnStarted has found a manager.
    /// </summary>
    void OnScreenChanged() => Apply(manager!);
}

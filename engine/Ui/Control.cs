/*
 * Turns pointer events, selection and the interactable switch into one ControlState. The inputs
 * are kept as flags, from which UpdateState derives the state anew, calling OnStateChanged only
 * when it differs. Clicks go from PointerClick to OnClicked, which derived controls override.
 */
namespace Engine;

/// <summary>Something that can be pressed.</summary>
public abstract class Control : Component, IPressable, IHitTarget, IPointerWatcher
{
    bool interactable = true;
    bool isPressed;
    bool isInside;
    bool isSelected;

    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            if (IsRunning) UpdateState();
        }
    }

    public ControlState State { get; private set; }

    Rect IHitTarget.Area => Object.HasBox ? Object.Box.Rect : default;

    /// <summary>Neither this control nor a group above it is switched off.</summary>
    internal bool IsUsable
    {
        get
        {
            if (!interactable) return false;
            // Starts at the object itself, so a UiGroup beside the control counts too; a group
            // that is not running blocks nothing.
            for (var o = Object; o != null; o = o.Parent)
            {
                if (o.Get<UiGroup>() is { IsRunning: true, Interactable: false }) return false;
            }

            return true;
        }
    }

    /// <summary>Has the keyboard.</summary>
    private protected bool IsSelected
    {
        get => isSelected;
        set
        {
            isSelected = value;
            UpdateState();
        }
    }

    public virtual void PointerDown(PointerEvent e)
    {
        (isPressed, isInside) = (true, true);
        UpdateState();
    }

    public virtual void PointerUp(PointerEvent e)
    {
        isPressed = false;
        UpdateState();
    }

    public virtual void PointerClick(PointerEvent e)
    {
        // Checked at the click as well, since the control may have been disabled after the press.
        if (IsRunning && IsUsable) OnClicked();
    }

    void IPointerWatcher.PointerInside(bool inside)
    {
        isInside = inside;
        UpdateState();
    }

    internal void UpdateState(bool instant = false)
    {
        // The first match wins: disabled beats pressed, and pressed beats selected. A press
        // dragged outside gives Highlighted, and coming back inside gives Pressed again.
        var state = !IsUsable ? ControlState.Disabled
            : isPressed ? isInside ? ControlState.Pressed : ControlState.Highlighted
            : isSelected ? ControlState.Selected
            : ControlState.Normal;
        if (state == State) return;
        State = state;
        OnStateChanged(state, instant);
    }

    protected virtual void OnStateChanged(ControlState state, bool instant) { }

    /// <summary>Runs when the control is switched off and its state is set back at once.</summary>
    protected virtual void OnCleared() { }

    /// <summary>A click while the control can be used.</summary>
    private protected virtual void OnClicked() { }

    private protected override void RunningChanged(bool running)
    {
        base.RunningChanged(running);
        // Writes the fields directly, because the IsSelected setter would run UpdateState without
        // instant. Clearing them before UpdateState keeps an old press from showing when the
        // control runs again.
        if (!running) (isPressed, isSelected) = (false, false);
        UpdateState(instant: true);
        if (!running) OnCleared();
    }
}

/*
 * Translates pointer events and control states into callbacks, which ButtonAnimation uses to
 * choose clips. The pressed flag limits the reports of a finger moving out or back to the time
 * between PointerDown and PointerUp.
 */
using Engine;

namespace Halvark.UI;

/// <summary>A button that tells its animation what happens to it.</summary>
public class HalvarkButton : Button
{
    bool previouslyEnabled = true;
    bool pressed;

    public Action<bool>? OnSetInteractable { get; set; }

    public Action<bool>? OnFingerMoveOutWhilePressed { get; set; }

    public Action? OnPointerUp { get; set; }

    public Action? OnPointerDown { get; set; }

    public Action? OnClearState { get; set; }

    public bool FingerMovedOutWhilePressed { get; set; }

    public override void PointerDown(PointerEvent e)
    {
        base.PointerDown(e);
        OnPointerDown?.Invoke();
        // Set after the base call, so a change to Pressed made within that call is not reported as
        // a finger coming back.
        pressed = true;
    }

    public override void PointerUp(PointerEvent e)
    {
        base.PointerUp(e);
        // Raised before the flags are reset, because handlers still read
        // FingerMovedOutWhilePressed.
        OnPointerUp?.Invoke();
        pressed = false;
        FingerMovedOutWhilePressed = false;
    }

    protected override void OnStateChanged(ControlState state, bool instant)
    {
        if (state == ControlState.Disabled)
        {
            previouslyEnabled = false;
            // Each disabled state is reported, a repeated one too; true follows only after a
            // disabled one.
            OnSetInteractable?.Invoke(false);
            return;
        }

        if (!previouslyEnabled)
        {
            previouslyEnabled = true;
            OnSetInteractable?.Invoke(true);
        }

        // A pressed button is only highlighted while the finger is beside it.
        if (!pressed) return;
        if (state == ControlState.Highlighted && !FingerMovedOutWhilePressed)
        {
            FingerMovedOutWhilePressed = true;
            OnFingerMoveOutWhilePressed?.Invoke(true);
        }
        else if (state == ControlState.Pressed)
        {
            FingerMovedOutWhilePressed = false;
            OnFingerMoveOutWhilePressed?.Invoke(false);
        }
    }

    protected override void OnCleared() => OnClearState?.Invoke();
}

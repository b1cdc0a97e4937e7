/*
 * Reports each disabled state to its listener, but an enabled one only after a disabled one, as
 * previouslyEnabled starts out true.
 */
using Engine;

namespace Halvark.UI;

public class HalvarkToggle : Toggle
{
    bool previouslyEnabled = true;

    public Action<bool>? OnSetInteractable { get; set; }

    protected override void OnStateChanged(ControlState state, bool instant)
    {
        var isEnabled = state != ControlState.Disabled;
        if (isEnabled && previouslyEnabled) return;
        previouslyEnabled = isEnabled;
        OnSetInteractable?.Invoke(isEnabled);
    }
}

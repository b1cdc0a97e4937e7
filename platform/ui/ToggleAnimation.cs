/*
 * Plays the on or off clip when the toggle beside it changes, and passes changes of its
 * interactable state to the base class.
 */
using Engine;

namespace Halvark.UI;

public class ToggleAnimation : BaseControlAnimation
{
    /// <summary>
    /// Found in OnCreated; CurrentClip and SetupInitialState cannot be used before that.
    /// </summary>
    HalvarkToggle toggle = null!;

    Clip CurrentClip => toggle.IsOn ? ActiveStateAnimation : NormalStateAnimation;

    protected override void OnCreated()
    {
        base.OnCreated();
        toggle = Object.Get<HalvarkToggle>() ?? throw new InvalidOperationException($"'{Object.Name}' has no toggle to animate.");
        toggle.Changed += _ => PlayClip(CurrentClip);
        toggle.OnSetInteractable += _ => PlayInteractable(CurrentClip.Length + 0.1f, () => toggle.Interactable);
    }

    protected override void SetupInitialState()
    {
        SampleAnimation(CurrentClip, 1);
        SampleAnimation(toggle.Interactable ? EnabledAnimation : DisabledAnimation, 1);
    }
}

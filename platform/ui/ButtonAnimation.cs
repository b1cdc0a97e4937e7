/*
 * Binds the clips of BaseControlAnimation to the callbacks of the HalvarkButton beside it. Press
 * and release clips play only while the button is interactable; a change of that itself waits for
 * the length of the active clip.
 */
using Engine;

namespace Halvark.UI;

public class ButtonAnimation : BaseControlAnimation
{
    HalvarkButton button = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        button = Object.Get<HalvarkButton>() ?? throw new InvalidOperationException($"'{Object.Name}' has no button to animate.");
        // Nothing else would release a button that is switched off by its own click.
        button.OnSetInteractable += _ => PlayInteractable(ActiveStateAnimation.Length, () => button.Interactable, () => SampleAnimation(NormalStateAnimation, 1));
        button.OnFingerMoveOutWhilePressed += isOut => PlayIfInteractable(isOut ? NormalStateAnimation : ActiveStateAnimation);
        button.OnPointerDown += () => PlayIfInteractable(ActiveStateAnimation);
        button.OnPointerUp += () =>
        {
            // Moving out has already played the normal clip. This relies on HalvarkButton clearing
            // the flag only after OnPointerUp.
            if (!button.FingerMovedOutWhilePressed) PlayIfInteractable(NormalStateAnimation);
        };
        button.OnClearState += SetupInitialState;
    }

    protected override void SetupInitialState()
    {
        SampleAnimation(NormalStateAnimation, 1);
        SampleAnimation(button.Interactable ? EnabledAnimation : DisabledAnimation, 1);
    }

    void PlayIfInteractable(Clip clip)
    {
        if (button.Interactable) PlayClip(clip);
    }
}

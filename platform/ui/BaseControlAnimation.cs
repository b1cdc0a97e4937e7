using Engine;

namespace Halvark.UI;

/// <summary>Plays clips on the object of a control as its state changes.</summary>
public abstract class BaseControlAnimation : Component
{
    ClipPlayer animationComponent = null!;
    bool initialized;

    /// <summary>Pressed, or switched on.</summary>
    public required Clip ActiveStateAnimation { get; init; }

    /// <summary>Released, or switched off.</summary>
    public required Clip NormalStateAnimation { get; init; }

    public required Clip DisabledAnimation { get; init; }

    public required Clip EnabledAnimation { get; init; }

    /// <summary>Shows the control as it is now, without playing.</summary>
    protected abstract void SetupInitialState();

    protected override void OnCreated()
    {
        animationComponent = Object.Get<ClipPlayer>() ?? Object.Add(new ClipPlayer());
        foreach (var clip in (Clip[])[ActiveStateAnimation, NormalStateAnimation, DisabledAnimation, EnabledAnimation])
        {
            if (!animationComponent.Has(clip.Name)) animationComponent.Add(clip);
        }
    }

    protected override void OnEnabled()
    {
        if (initialized) SetupInitialState();
    }

    protected override void OnStarted()
    {
        SetupInitialState();
        initialized = true;
    }

    protected void PlayClip(Clip clip) => animationComponent.Play(clip.Name);

    protected void SampleAnimation(Clip clip, float normalizedTime) => animationComponent.Pose(clip.Name, normalizedTime);

    /// <summary>Plays the enabled or disabled clip once the running one is over.</summary>
    protected void PlayInteractable(float delay, Func<bool> isInteractable, Action? prepare = null) => Run(async stop =>
    {
        await Wait.GameSeconds(delay, stop);
        prepare?.Invoke();
        PlayClip(isInteractable() ? EnabledAnimation : DisabledAnimation);
    });
}

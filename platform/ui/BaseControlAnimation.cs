using Engine;

namespace Halvark.UI;

/// <summary>Plays clips on the object of a control as its state changes.</summary>
public abstract class BaseControlAnimation : Component
{
    bool initialized;

    /// <summary>Pressed, or switched on.</summary>
    public required Clip ActiveStateAnimation { get; init; }

    /// <summary>Released, or switched off.</summary>
    public required Clip NormalStateAnimation { get; init; }

    public required Clip DisabledAnimation { get; init; }

    public required Clip EnabledAnimation { get; init; }

    protected ClipPlayer AnimationComponent { get; private set; } = null!;

    /// <summary>Shows the control as it is now, without playing.</summary>
    protected abstract void SetupInitialState();

    protected override void OnCreated()
    {
        AnimationComponent = Object.Get<ClipPlayer>() ?? Object.Add(new ClipPlayer());
        foreach (var clip in (Clip[])[ActiveStateAnimation, NormalStateAnimation, DisabledAnimation, EnabledAnimation])
        {
            if (!AnimationComponent.Has(clip.Name)) AnimationComponent.Add(clip);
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

    protected void PlayClip(Clip clip) => AnimationComponent.Play(clip.Name);

    protected void SampleAnimation(Clip clip, float normalizedTime) => AnimationComponent.Pose(clip.Name, normalizedTime);

    /// <summary>Plays the enabled or disabled clip once the running one is over.</summary>
    protected void PlayInteractable(float delay, Func<bool> isInteractable) => Run(async stop =>
    {
        await Wait.GameSeconds(delay, stop);
        PlayClip(isInteractable() ? EnabledAnimation : DisabledAnimation);
    });
}

using Engine;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.Behaviours;

/// <summary>Sets triggers of the animator beside it, whose states know themselves whether they loop.</summary>
public sealed class AnimatedByAnimator : Animated
{
    protected override void Play(string animationName, bool loop) => Object.Get<Animator>()?.Trigger(animationName);
}

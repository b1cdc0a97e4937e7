using Engine;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.Behaviours;

/// <summary>Plays the clips of the player beside it.</summary>
public sealed class AnimatedByAnimation : Animated
{
    protected override void Play(string animationName, bool loop) => Object.Get<ClipPlayer>()?.Play(animationName, loop);
}

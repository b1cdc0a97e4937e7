using Halvark.Corvel.Parlo.Maps.MapObjects.Locomotion;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.Animations;

/// <summary>Only knows how the character moves. Others build on it and show it.</summary>
public class AnimationController : IAnimationController
{
    public Directions Direction { get; set; }

    public float Velocity { get; set; }

    public bool Walk { get; set; }

    public virtual void Tick(float deltaTime) { }
}

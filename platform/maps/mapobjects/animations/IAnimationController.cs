using Halvark.Corvel.Parlo.Maps.MapObjects.Locomotion;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.Animations;

/// <summary>Shows how a character moves.</summary>
public interface IAnimationController
{
    Directions Direction { get; set; }

    /// <summary>In units of the world a second.</summary>
    float Velocity { get; set; }

    bool Walk { get; set; }

    void Tick(float deltaTime);
}

/*
 * Measures the movement of a map object each tick and hands the results to a controller, which
 * subclasses can replace. Initialize must come before the first Tick, since it creates the
 * trackers and the controller.
 */
using Halvark.Corvel.Parlo.Maps.MapObjects.Animations;
using Halvark.Corvel.Parlo.Maps.MapObjects.Locomotion;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.Behaviours;

/// <summary>Tells its animation controller how its map object moves, whoever moves it.</summary>
public class Character : MapObjectBehaviour
{
    Velocity velocity = null!;
    Direction direction = null!;

    public IAnimationController AnimationController { get; private set; } = null!;

    public float TurningSpeed { get; set; } = 5;

    public bool Walk { get; set; }

    public override void Initialize()
    {
        (velocity, direction) = (new(MapObject), new(MapObject));
        AnimationController = CreateAnimationController();
    }

    public override void Tick(float deltaTime)
    {
        // Copied each tick, so that a changed speed counts at once.
        direction.TurningSpeed = TurningSpeed;
        velocity.Tick(deltaTime);
        direction.Tick(deltaTime);
        // Turns the distance of this tick into a speed: 0.1 units in 0.02 seconds give 5. The
        // lower bound prevents 0 / 0 when no time has passed.
        AnimationController.Velocity = velocity.Value / MathF.Max(deltaTime, float.Epsilon);
        AnimationController.Direction = direction.Value;
        AnimationController.Walk = Walk;
        AnimationController.Tick(deltaTime);
    }

    protected virtual IAnimationController CreateAnimationController() => new AnimationController();
}

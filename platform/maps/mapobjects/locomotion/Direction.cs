/*
 * Turns changes of position into one of eight directions, by way of a heading that is smoothed
 * over the ticks.
 */
using System.Numerics;
using Engine;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.Locomotion;

/// <summary>Where a map object is heading, whoever moves it. One that has not moved yet turns to its left.</summary>
public sealed class Direction(MapObject mapObject)
{
    const float LeastStep = 1e-5f;

    Vector3 previousPosition = mapObject.Object.WorldPosition + Vector3.UnitX;
    Vector3 heading;

    public Directions Value { get; private set; }

    public float TurningSpeed { get; set; } = 5;

    public void Tick(float deltaTime)
    {
        var position = mapObject.Object.WorldPosition;
        var step = position - previousPosition;
        // The previous position stays as it is here, so tiny steps add up until they count.
        if (step.Length() < LeastStep) return;

        previousPosition = position;
        heading = Numbers.Slerp(heading, Vector3.Normalize(step), Math.Clamp(TurningSpeed * deltaTime, 0, 1));
        var angle = Numbers.DegreesBetween(heading, Vector3.UnitZ);
        // The angle alone doesn't tell left from right. Heading along -X gives 90 and so 2, Left;
        // along +X it becomes 270 and so 6, Right. 350 rounds to 8, which wraps to 0.
        if (heading.X > 0) angle = 360 - angle;
        Value = (Directions)((int)MathF.Round(angle * (int)Directions.Count / 360) % (int)Directions.Count);
    }
}

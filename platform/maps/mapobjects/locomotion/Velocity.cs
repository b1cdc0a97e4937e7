using System.Numerics;

namespace Halvark.Corvel.Parlo.Maps.MapObjects.Locomotion;

/// <summary>How far a map object has moved since the last tick. The first one shows a movement even if there was none.</summary>
public sealed class Velocity(MapObject mapObject)
{
    Vector3 previousPosition = mapObject.Object.WorldPosition + Vector3.One;

    public float Value { get; private set; }

    public void Tick(float deltaTime)
    {
        var position = mapObject.Object.WorldPosition;
        Value = Vector3.Distance(previousPosition, position);
        previousPosition = position;
    }
}

using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Maps.Data.Utilities;
using Halvark.Corvel.Parlo.Maps.MapObjects;

namespace Halvark.Corvel.Parlo.Maps.Cameras.States;

/// <summary>Follows from tile to tile, so that the view does not shake with each step.</summary>
public sealed class FollowTarget(GridCamera gridCamera) : ICameraState
{
    MapObject? target;
    Vector3 velocity;

    public void SetTarget(MapObject mapObject) => target = mapObject;

    public void Tick(float deltaTime)
    {
        if (!target.Exists()) return;
        gridCamera.WorldPosition = Numbers.SmoothDamp(
            gridCamera.WorldPosition, target.GetGridPositionVector3(), ref velocity, 0.5f, deltaTime);
        gridCamera.Tick();
    }
}

using System.Numerics;
using Halvark.Corvel.Parlo.Maps.MapObjects;

namespace Halvark.Corvel.Parlo.Maps.Cameras;

/// <summary>What the camera shows when it is sent here.</summary>
public class CameraBounds : MapObjectBehaviour
{
    /// <summary>In pixels of the screen for which the art was drawn.</summary>
    public Vector2 Size { get; init; }

    /// <summary>The area on the ground. As the camera sees it: bottom left, top left, top right, bottom right.</summary>
    public Vector3[] Corners { get; } = new Vector3[4];

    public Vector3 Position => Object.Get<MapObject>()?.Object.WorldPosition ?? Vector3.Zero;
}

using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Keeps its object at a point of the camera's view.</summary>
public sealed class VineAnchor : Component
{
    Camera? lastCamera;

    /// <summary>x and y from 0 to 1, z the distance from the camera.</summary>
    public Vector3 ViewportPosition { get; init; }

    public Vector2 AdditivePos { get; set; }

    public void ApplyAnchor(Camera? camera) => ApplyAnchor(camera, AdditivePos);

    public void ApplyAnchor(Camera? camera, Vector2 additiveViewportPos)
    {
        if (camera == null)
        {
            Log.Warning($"VineAnchor[{Object.Name}] called to apply with a null camera");
            return;
        }

        lastCamera = camera;
        Object.WorldPosition = camera.ViewToWorld(ViewportPosition + new Vector3(additiveViewportPos, 0));
    }

    protected override void OnFrame(float delta) => ApplyAnchor(lastCamera);
}

using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>A thing that stands on the map. Its own place is where it touches the ground.</summary>
public sealed class MapSegmentElement : Component
{
    /// <summary>The template that it was made from, for the pool that takes it back.</summary>
    public int PrefabInstanceId { get; set; }

    public Image? Picture { get; set; }

    /// <summary>The middle of its picture above the ground. The way of the levels would cover what reaches up to it.</summary>
    public float MiddleHeight => Picture?.Object.Position.Y ?? 0;

    /// <summary>How much room it needs.</summary>
    public float Radius { get; set; } = 100;

    /// <summary>Moves a landmark away from its usual place.</summary>
    public Vector3 Offset { get; init; }

    /// <summary>What stands further down covers what stands behind it.</summary>
    public void SetPosition(Vector3 localPosition)
    {
        Object.Position = localPosition;
        if (Picture != null) Picture.Order = -(int)MathF.Round(Object.WorldPosition.Y);
    }

    public void SetSpriteLayer(Engine.Layer layer)
    {
        if (Picture != null) Picture.Layer = layer;
    }
}

using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>One photo of the heap, and its way there.</summary>
sealed class PhotoGroup(SceneObject photo, Image picture)
{
    public SceneObject Photo => photo;

    public Image Picture => picture;

    /// <summary>How far it is ahead of the others.</summary>
    public float PhotoIntervalModifier { get; set; }

    public Vector2 StartPosition { get; set; }

    public Vector2 EndPosition { get; set; }

    public float StartRotation { get; set; }

    public float EndRotation { get; set; }

    public Color Tint { get; set; } = Color.White;

    public void Set(float scale, Vector2 position, float rotation)
    {
        photo.Scale = new(scale);
        photo.Box.Position = position;
        photo.Degrees = new(0, 0, rotation);
    }
}

/*
 * Moves each vertex to the other side of the box's centre and leaves its texture coordinates
 * alone, which turns the picture round.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Mirrors the picture beside it within its box.</summary>
public sealed class ImageMeshModifier : Component, IMeshEffect
{
    public bool FlipHorizontal { get; init; }

    public bool FlipVertical { get; init; }

    public void Change(MeshBuilder mesh)
    {
        // Mirroring is twice the centre minus the place: with the centre at 50, x 20 goes to 80.
        var twice = 2 * Object.Box.Rect.Center;
        for (var i = 0; i < mesh.Vertices.Count; i++)
        {
            var place = mesh.Vertices[i].Position;
            var mirrored = new Vector3(FlipHorizontal ? twice.X - place.X : place.X, FlipVertical ? twice.Y - place.Y : place.Y, place.Z);
            mesh.Vertices[i] = mesh.Vertices[i] with { Position = mirrored };
        }
    }
}

/*
 * Keeps a box as centre and half size, from which the corners are worked out.
 */
using System.Numerics;

namespace Engine;

public readonly record struct Bounds(Vector3 Center, Vector3 Extents)
{
    public Vector3 Min => Center - Extents;
    public Vector3 Max => Center + Extents;
}

/*
 * Holds a centre and radius as an immutable value, equal when both match.
 */
using System.Numerics;

namespace Engine;

public readonly record struct Sphere(Vector3 Center, float Radius);

/*
 * Holds the state of one particle; Particles works out Size and Color anew from StartSize and
 * StartColor in each step, so the factors never compound.
 */
using System.Numerics;

namespace Engine;

public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;
    public float Size;
    public Color Color;

    /// <summary>Degrees.</summary>
    public float Rotation;
    public float Spin;
    public float RemainingLifetime;
    public float StartLifetime;
    internal float StartSize;
    internal Color StartColor;

    /// <summary>The part of its life that is over.</summary>
    internal readonly float Age => 1 - RemainingLifetime / StartLifetime;
}

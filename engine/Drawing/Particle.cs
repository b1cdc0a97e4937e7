using System.Numerics;

namespace Engine;

public struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;
    public float Size;
    public Color Color;
    public float Rotation;
    public float Spin;
    public float RemainingLifetime;
    public float StartLifetime;
}

namespace Engine;

/// <summary>Where particles start and which way they leave.</summary>
public enum ParticleShape
{
    Point,
    Circle,
    Box,
    Cone,
}

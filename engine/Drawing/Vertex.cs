using System.Numerics;

namespace Engine;

public record struct Vertex(Vector3 Position, Color Color, Vector2 Uv, Vector2 Uv2 = default);

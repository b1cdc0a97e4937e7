using System.Numerics;

namespace Engine;

public record struct Vertex(Vector3 Position, Color Color, Vector2 Uv, Vector2 Uv2 = default)
{
    /// <summary>What <see cref="Uv"/> runs over, from 0 to 1. Null: plain white.</summary>
    internal Spot? Spot { get; set; }

    /// <summary>Brightens what lies behind it and covers nothing.</summary>
    internal bool IsAdditive { get; set; }
}

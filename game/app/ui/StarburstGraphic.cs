using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Rays around the pivot. Each shows its texture from the middle to the rim.</summary>
public sealed class StarburstGraphic : Visual
{
    /// <summary>Null: plain white.</summary>
    public Texture? GradientTexture { get; init; }

    public int Segments { get; init; } = 16;

    /// <summary>Width of the even rays: a quarter leaves no room between them.</summary>
    public float Spacing { get; init; } = 0.2f;

    public float OddSpacing { get; init; } = 0.1f;

    protected override void Build(MeshBuilder mesh)
    {
        if (Segments < 1) return;
        mesh.Show(GradientTexture);
        var radius = -Object.Box.Pivot.X * Object.Box.Rect.Width;
        var step = MathF.Tau / Segments;
        for (var i = 0; i < Segments; i++)
        {
            var (middle, half) = (step * (i + 1), 2 * step * (i % 2 == 0 ? Spacing : OddSpacing));
            var start = mesh.Add(new(Rim(middle - half), Color.White, new(0, 1)));
            var end = mesh.Add(new(Rim(middle + half), Color.White, new(1, 1)));
            mesh.AddTriangle(start, mesh.Add(new(Vector3.Zero, Color.White, new(1, 0))), end);
        }

        Vector3 Rim(float angle) => new(radius * MathF.Cos(angle), radius * MathF.Sin(angle), 0);
    }
}

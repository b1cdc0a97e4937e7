using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Colours the picture beside it along a gradient: each of its quads is cut into bands.</summary>
public sealed class MultiplyGradientColor : Component, IMeshEffect
{
    Gradient gradientColor = new();

    /// <summary>Needs two keys at least; with fewer nothing is left of the picture.</summary>
    public Gradient GradientColor
    {
        get => gradientColor;
        init => gradientColor = value;
    }

    /// <summary>The edges between the colours are vertical, so the colours go from left to right.</summary>
    public bool IsVertical { get; init; } = true;

    /// <summary>Keeps the picture's own colour as well.</summary>
    public bool MultiplyVertexColor { get; init; }

    public void SetGradientColor(Gradient newColor)
    {
        gradientColor = newColor;
        Object.Get<Visual>()?.MarkChanged();
    }

    public void Change(MeshBuilder mesh)
    {
        var stream = mesh.Triangles.Select(index => mesh.Vertices[index]).ToArray();
        mesh.Clear();
        if (gradientColor.Keys.ToArray() is not [var first, .. var between, var last]) return;
        for (var quad = 0; quad + 5 < stream.Length; quad += 6)
        {
            // From the edge a, b to the edge c, d.
            var (a, b, c, d) = IsVertical
                ? (stream[quad], stream[quad + 1], stream[quad + 4], stream[quad + 3])
                : (stream[quad], stream[quad + 4], stream[quad + 1], stream[quad + 2]);
            var (lower, upper) = (Add(a, first.Color), Add(b, first.Color));
            foreach (var key in between) AddBand(Mix(a, c, key.Time), Mix(b, d, key.Time), gradientColor.At(key.Time));
            AddBand(c, d, last.Color);

            void AddBand(Vertex nextLower, Vertex nextUpper, Color color)
            {
                var (before, beside) = (lower, upper);
                (lower, upper) = (Add(nextLower, color), Add(nextUpper, color));
                mesh.AddTriangle(before, beside, upper);
                mesh.AddTriangle(upper, lower, before);
            }
        }

        int Add(Vertex vertex, Color color) => mesh.Add(vertex with { Color = MultiplyVertexColor ? vertex.Color * color : color });
    }

    static Vertex Mix(Vertex start, Vertex end, float part)
    {
        part = Math.Clamp(part, 0, 1);
        return start with
        {
            Position = Vector3.Lerp(start.Position, end.Position, part),
            Color = Color.Mix(start.Color, end.Color, part),
            Uv = Vector2.Lerp(start.Uv, end.Uv, part),
            Uv2 = Vector2.Lerp(start.Uv2, end.Uv2, part),
        };
    }
}

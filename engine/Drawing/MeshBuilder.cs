using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Collects the triangles of a visual.</summary>
public sealed class MeshBuilder
{
    public List<Vertex> Vertices { get; } = [];

    public List<int> Triangles { get; } = [];

    /// <summary>The picture that the next vertices show.</summary>
    internal Spot? Spot { get; set; }

    /// <summary>The next vertices brighten what lies behind them and cover nothing.</summary>
    public bool IsAdditive { get; set; }

    internal Pictures Pictures { get; init; } = null!;

    /// <summary>The picture with a texture of its own; a mesh can show one such.</summary>
    internal Spot? Large { get; private set; }

    internal Bounds Bounds { get; private set; }

    internal bool IsBeingPainted => Vertices.Exists(static vertex => vertex.Spot is { IsBeingPainted: true });

    /// <summary>The next vertices show this picture; null: plain white.</summary>
    public void Show(Sprite? picture) => Spot = picture == null ? null : Pictures.Of(picture);

    public void Show(Texture? picture) => Spot = picture?.Spot;

    public void Clear()
    {
        Vertices.Clear();
        Triangles.Clear();
        (Spot, IsAdditive) = (null, false);
    }

    public int Add(Vertex vertex)
    {
        vertex.Spot ??= Spot;
        vertex.IsAdditive |= IsAdditive;
        Vertices.Add(vertex);
        return Vertices.Count - 1;
    }

    public void AddTriangle(int a, int b, int c)
    {
        Triangles.Add(a);
        Triangles.Add(b);
        Triangles.Add(c);
    }

    /// <summary>Corners: bottom left, top left, top right, bottom right.</summary>
    public void AddQuad(Vertex a, Vertex b, Vertex c, Vertex d)
    {
        var first = Add(a);
        Add(b);
        Add(c);
        Add(d);
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 3, first);
    }

    public void AddQuad(Rect rect, Rect uv, Color color) => AddQuad(
        new(new(rect.X, rect.Y, 0), color, uv.Min), new(new(rect.X, rect.Top, 0), color, new(uv.X, uv.Top)),
        new(new(rect.Right, rect.Top, 0), color, uv.Max), new(new Vector3(rect.Right, rect.Y, 0), color, new(uv.Right, uv.Y)));

    internal void Measure()
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        Large = null;
        foreach (ref readonly var vertex in CollectionsMarshal.AsSpan(Vertices))
        {
            (min, max) = (Vector3.Min(min, vertex.Position), Vector3.Max(max, vertex.Position));
            if (vertex.Spot is { IsLarge: true }) Large = vertex.Spot;
        }

        Bounds = new((min + max) / 2, (max - min) / 2);
    }
}

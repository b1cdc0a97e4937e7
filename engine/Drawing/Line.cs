using System.Numerics;

namespace Engine;

/// <summary>A line through points of the object's own space.</summary>
public sealed class Line : Visual
{
    readonly List<Vector3> points = [];
    float width = 1;
    float softness;

    /// <summary>Copied when set, so that a list may serve many lines in turn.</summary>
    public IReadOnlyList<Vector3> Points
    {
        get => points;
        set
        {
            if (value == points) return;
            points.Clear();
            points.AddRange(value);
            MarkChanged();
        }
    }

    public float Width
    {
        get => width;
        set => Repaint(ref width, value);
    }

    /// <summary>Over so much each edge fades out. About a pixel keeps a slanted line smooth.</summary>
    public float Softness
    {
        get => softness;
        set => Repaint(ref softness, value);
    }

    protected internal override void Build(MeshBuilder mesh)
    {
        if (points.Count < 2) return;
        var (inner, outer) = ((width - softness) / 2, (width + softness) / 2);
        for (var i = 0; i < points.Count; i++)
        {
            var side = SideAt(i);
            var along = i / (points.Count - 1f);
            var place = mesh.Add(new(points[i] - side * outer, Color.White.WithAlpha(0), new(along, 0)));
            mesh.Add(new(points[i] - side * inner, Color.White, new(along, 0)));
            mesh.Add(new(points[i] + side * inner, Color.White, new(along, 1)));
            mesh.Add(new(points[i] + side * outer, Color.White.WithAlpha(0), new(along, 1)));
            if (i == 0) continue;
            for (var strip = place; strip < place + 3; strip++)
            {
                mesh.AddTriangle(strip - 4, strip - 3, strip + 1);
                mesh.AddTriangle(strip + 1, strip, strip - 4);
            }
        }
    }

    /// <summary>Across the line; at a bend along its middle, longer so that the line keeps its width.</summary>
    Vector3 SideAt(int i)
    {
        var before = Side(points[Math.Max(0, i - 1)], points[Math.Max(1, i)]);
        var after = Side(points[Math.Min(i, points.Count - 2)], points[Math.Min(i + 1, points.Count - 1)]);
        var middle = before + after;
        var length = middle.LengthSquared();
        return length < 0.5f ? after : middle * 2 / length;

        static Vector3 Side(Vector3 from, Vector3 to)
        {
            var side = new Vector3(from.Y - to.Y, to.X - from.X, 0);
            return side == default ? side : Vector3.Normalize(side);
        }
    }
}

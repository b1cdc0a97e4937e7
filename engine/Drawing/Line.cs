using System.Numerics;

namespace Engine;

/// <summary>A line through points of the object's own space.</summary>
public sealed class Line : Visual
{
    readonly List<Vector3> points = [];
    float width = 1;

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

    protected internal override void Build(MeshBuilder mesh)
    {
        if (points.Count < 2) return;
        for (var i = 0; i < points.Count; i++)
        {
            var side = SideAt(i) * width / 2;
            var along = i / (points.Count - 1f);
            var place = mesh.Add(new(points[i] - side, Color.White, new(along, 0)));
            mesh.Add(new(points[i] + side, Color.White, new(along, 1)));
            if (i == 0) continue;
            mesh.AddTriangle(place - 2, place - 1, place + 1);
            mesh.AddTriangle(place + 1, place, place - 2);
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

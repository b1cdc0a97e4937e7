/*
 * Draws a textured ribbon along a cubic Bézier curve. SetStrikeTarget derives four control points
 * from the two ends and marks the visual as changed; Build then reads them to make the mesh.
 * PointAt gives Build the position and direction at each step.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>A bolt: its picture laid along a bent way, with a kink of its own each time.</summary>
public sealed class LightningMesh : Visual
{
    const int Subdivisions = 14;
    const float RandomMiddleXOffset = 190;
    const float MiddleBelowStart = 0.45f;

    readonly Vector3[] controlPoints = new Vector3[4];

    public float Width { get; set; } = 220;

    /// <summary>From one point to the other, in the object's own space.</summary>
    public void SetStrikeTarget(Vector3 from, Vector3 to)
    {
        var kink = App.Current.Random.Range(-RandomMiddleXOffset, RandomMiddleXOffset);
        controlPoints[0] = from;
        // With a kink of 100 and a strike from height 720 to 0, this point lies 45% of the way
        // along and 100 to the right. The next lies 50 to the left of the target and 144 above it,
        // which bends the bolt both ways.
        controlPoints[1] = Vector3.Lerp(from, to, MiddleBelowStart) + new Vector3(kink, 0, 0);
        controlPoints[2] = to + new Vector3(-kink / 2, (from.Y - to.Y) * 0.2f, 0);
        controlPoints[3] = to;
        MarkChanged();
    }

    protected override void Build(MeshBuilder mesh)
    {
        // True before the first strike, when all points are still zero: there is no length to
        // draw.
        if (controlPoints[0] == controlPoints[3]) return;
        mesh.Show(Art.Bolt);
        for (var i = 0; i <= Subdivisions; i++)
        {
            var part = i / (float)Subdivisions;
            var (position, tangent) = PointAt(part);
            // Half the width to either side, at right angles to the curve.
            var side = Vector3.Cross(tangent, Vector3.UnitZ) * Width / 2;
            var left = mesh.Add(new(position + side, Color.White, new Vector2(0, 1 - part)));
            mesh.Add(new(position - side, Color.White, new Vector2(1, 1 - part)));
            if (i == 0) continue;
            // Joins the previous pair of vertices (left - 2, left - 1) to this one (left, left +
            // 1) with two triangles. The first pair has none before it, hence the skip above.
            mesh.AddTriangle(left - 2, left - 1, left + 1);
            mesh.AddTriangle(left + 1, left, left - 2);
        }
    }

    (Vector3 Position, Vector3 Tangent) PointAt(float part)
    {
        // Repeated interpolation, from four points to three, two and one. The last two also give
        // the direction; when they coincide it is taken as straight down, as normalizing a zero
        // vector would give NaN.
        var (a, b, c) = (Between(0), Between(1), Between(2));
        var (d, e) = (Vector3.Lerp(a, b, part), Vector3.Lerp(b, c, part));
        return (Vector3.Lerp(d, e, part), e == d ? -Vector3.UnitY : Vector3.Normalize(e - d));

        Vector3 Between(int i) => Vector3.Lerp(controlPoints[i], controlPoints[i + 1], part);
    }
}

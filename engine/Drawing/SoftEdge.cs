using System.Numerics;

namespace Engine;

/// <summary>
/// The edges of a turned picture cross rows of pixels, where they would show as steps. So it is drawn half a pixel wider
/// all around, and fades into the clear border that it has in the atlas.
/// </summary>
/// <param name="Width">In the units of the mesh.</param>
readonly record struct SoftEdge(Vector2 Width)
{
    /// <summary>None for pictures that stand upright, whose edges meet those of pixels.</summary>
    public static SoftEdge? Of(Visual visual, Bounds mesh, Matrix4x4 toView, Int2 viewSize)
    {
        var half = new Vector2(viewSize.X, viewSize.Y) / 2;
        var (across, up) = (new Vector2(toView.M11, toView.M12) * half, new Vector2(toView.M21, toView.M22) * half);
        var slant = MathF.Min(MathF.Abs(across.X), MathF.Abs(across.Y)) * MathF.Max(mesh.Extents.X, mesh.Extents.Y);
        return visual is Image && slant > 0.25f ? new(new Vector2(0.5f) / new Vector2(across.Length(), up.Length())) : null;
    }

    public (Vector3 Position, Vector2 Uv, ulong Area) Widen(in Vertex vertex, Spot shown)
    {
        var (size, side) = (new Vector2(shown.Width, shown.Height), new Vector2(SideOf(vertex.Uv.X), SideOf(vertex.Uv.Y)));
        var corner = shown.Place.Corner;
        return (
            vertex.Position + new Vector3(side * Width, 0),
            (vertex.Uv * size + Vector2.One + side / 2) / (size + new Vector2(2)),
            AtlasPlace.AreaOf(corner.X, corner.Y, shown.Width + 2, shown.Height + 2));
    }

    static float SideOf(float uv) => uv <= 0 ? -1 : uv >= 1 ? 1 : 0;
}

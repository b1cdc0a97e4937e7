using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The paper of a photo without most of what its picture covers: a whole heap of them takes long to draw.</summary>
sealed class PhotoPaper : Image
{
    /// <summary>Where the picture lies, in parts of the paper.</summary>
    public static readonly Rect Window = Rect.FromCorners(new(24 / 300f, 84 / 350f), new(276 / 300f, 326 / 350f));

    /// <summary>So much of the paper reaches below the picture, or the ground could be seen between them.</summary>
    const float Overlap = 0.02f;

    static readonly Vector2[] Corners = [Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX];

    public PhotoPaper() => Sprite = Art.Polaroid;

    protected override void Build(MeshBuilder mesh)
    {
        mesh.Show(Sprite);
        for (var i = 0; i < Corners.Length; i++)
        {
            var (from, to) = (Corners[i], Corners[(i + 1) % Corners.Length]);
            mesh.AddQuad(At(from), At(to), At(Inner(to)), At(Inner(from)));
        }

        Vertex At(Vector2 part) => new(new(Object.Box.Rect.Min + Object.Box.Rect.Size * part, 0), Color.White, part);

        static Vector2 Inner(Vector2 corner) => Window.Min + Window.Size * corner + (Vector2.One - 2 * corner) * Overlap;
    }
}

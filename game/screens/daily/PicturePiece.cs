using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>A piece cut out of a picture. It fits among its neighbours however much is cut off at its edges.</summary>
/// <param name="place">In the frame of the picture, as parts of the frame's size.</param>
/// <param name="frame">The size of that frame, which the picture covers.</param>
sealed class PicturePiece(Rect place, Vector2 frame) : Image
{
    protected override void Build(MeshBuilder mesh)
    {
        if (Sprite == null) return;
        mesh.Show(Sprite);
        var area = Object.Box.Rect;
        var whole = frame / Sprite.Size;
        whole /= MathF.Max(whole.X, whole.Y);
        var size = area.Size / frame * whole;
        var corner = new Vector2(0.5f) + (place.Center - new Vector2(0.5f)) * whole - size / 2;
        mesh.AddQuad(area, new(corner.X, corner.Y, size.X, size.Y), Color.White);
    }
}

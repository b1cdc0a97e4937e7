using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Puts a ready piece somewhere else than in the middle.</summary>
static class Placing
{
    public static SceneObject At(this SceneObject piece, Anchors anchors, float x = 0, float y = 0)
    {
        piece.Box.Anchors = anchors;
        piece.Box.Position = new Vector2(x, y);
        return piece;
    }
}

using System.Numerics;

namespace Engine;

public static class BoxPoints
{
    /// <summary>A point of the screen in the box's own units, from its pivot.</summary>
    public static Vector2 FromScreen(this Box box, Vector2 screen, Camera? camera) =>
        ViewLine.At(screen, camera).On(box.Owner) ?? Vector2.Zero;
}

using System.Numerics;
using Engine;

namespace Tiles;

public static class InputUtils
{
    /// <summary>Whether a part of a screen, not only the world, lies under a point.</summary>
    public static bool IsUiPosition(Vector2 position) => App.Current.Input.HitsAt(position).Any(hit => hit.HasBox);
}

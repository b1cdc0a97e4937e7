using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles;

public static class InputUtils
{
    /// <summary>Whether a part of a screen, not only the world, lies under a point.</summary>
    public static bool IsUiPosition(Vector2 position) => App.Current.Input.HitsAt(position).Any(hit => hit.HasBox);

    /// <summary>Nothing that takes the taps lies over the middle of this screen: no other popup, no question of the system.</summary>
    public static bool IsInFront(this UIScreenWithoutIntent screen) =>
        App.Current.Input.HitsAt(App.Current.Screen.SafeArea.Center) is [var front, ..] && front.Above<UIScreenWithoutIntent>() == screen;
}

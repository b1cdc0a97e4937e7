using Halvark.UI;

namespace Tiles;

public static class NavigationExtensions
{
    /// <summary>Whether a screen of exactly one of these types is open.</summary>
    public static bool IsAnyScreenOpen(this INavigation? navigation, params Type[] screenTypes) =>
        navigation?.GetScreenByTypeFromStack(screenTypes) != null;

    /// <summary>The topmost screen that is exactly of one of these types.</summary>
    public static UIScreenWithoutIntent? GetScreenByTypeFromStack(this INavigation navigation, params Type[] screenTypes) =>
        navigation.Stack.LastOrDefault(screen => screenTypes.Contains(screen.GetType()));
}

namespace Tiles;

/// <summary>The way from a game back to where games of its type are chosen.</summary>
public interface IHomeScreenTransition
{
    /// <summary>Ends when the home screen is there.</summary>
    Task ShowHomeScreen(string screenSource, int levelNumber);
}

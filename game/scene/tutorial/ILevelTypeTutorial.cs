namespace Tiles;

/// <summary>Explains a kind of level once.</summary>
public interface ILevelTypeTutorial
{
    bool IsShown { get; }

    string LevelType { get; }

    /// <summary>Ends when the player has closed it, at once when it was shown before.</summary>
    Task TryShow();
}

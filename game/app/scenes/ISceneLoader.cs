namespace Tiles;

/// <summary>The only way from scene to scene.</summary>
public interface ISceneLoader
{
    /// <summary>The view is covered and the old scene goes next.</summary>
    event Action? SceneChanging;

    bool IsDuringTransition { get; }

    /// <summary>Null until the first scene stands.</summary>
    string? ActiveScene { get; }

    /// <summary>Ends when the scene can be seen.</summary>
    Task LoadScene(string sceneName, bool showTransition, SceneActivationContext activationContext);
}

namespace Tiles;

/// <summary>What a scene is to start with.</summary>
public sealed class SceneActivationContext
{
    public SceneTransitionDirection TransitionDirection { get; init; }

    /// <summary>Why the level that was asked for is not played.</summary>
    public MapLevelProviderError Error { get; set; }

    /// <summary>The game to play, for the game scene.</summary>
    public GameSceneActivationContextData? GameSceneActivationContextData { get; init; }
}

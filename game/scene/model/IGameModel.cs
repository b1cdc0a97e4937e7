namespace Tiles;

/// <summary>The game that is being played.</summary>
public interface IGameModel : IPlayedGame
{
    int LevelNumber { get; }
    int IconsOffset { get; }
    GameTypeHelper? TypeHelper { get; }
    GameTypeFlowHelper? TypeFlowHelper { get; }

    /// <summary>The game was started as a tutorial, and stays one to its end.</summary>
    bool IsTutorial { get; }

    /// <summary>The guided part of the tutorial goes on.</summary>
    bool IsTutorialActive { get; set; }

    /// <summary>The tutorial was not asked for in the settings.</summary>
    bool IsFirstTimeTutorial { get; }

    bool IsPowerUpTutorialActive { get; set; }

    /// <summary>A snapshot of the running game.</summary>
    GameStateData GetGameStateData();
}

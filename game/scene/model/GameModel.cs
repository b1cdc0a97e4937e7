/*
 * Keeps the state of the game being played. What was asked for at launch lives in one
 * GameModelData, which several properties read and write through, so replacing Data changes them
 * all at once. The running game, its type helper and the tutorial flags are held beside it.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tiles;

public sealed class GameModel(IStopwatchesContainer stopwatchesContainer) : IGameModel
{
    GameModelData? data;

    /// <summary>Never null: without a game it is empty.</summary>
    [AllowNull]
    public GameModelData Data
    {
        // The new object is stored, not just returned, so that a value set through Level or
        // TutorialSource after a Reset is kept.
        get => data ??= new();
        set => data = value;
    }

    public IGame? Game { get; set; }

    public Level? Level
    {
        get => Data.Level;
        set => Data.Level = value;
    }

    public int LevelNumber => Data.LevelNumber;
    public int IconsOffset => Data.IconsOffset;
    public string ToGameAdPlacement => Data.ToGameAdPlacement;
    public string? GameSourceScreenName => Data.GameSourceScreenName;
    public GameTypeHelper? TypeHelper { get; set; }

    public GameTypeFlowHelper? TypeFlowHelper
    {
        get => Data.GameTypeFlowHelper;
        set => Data.GameTypeFlowHelper = value;
    }

    public string? Flow => TypeFlowHelper?.GameTypeFlow;

    public string? TutorialSource
    {
        get => Data.TutorialSource;
        set => Data.TutorialSource = value;
    }

    public bool IsTutorial => TutorialSource != null;
    public bool IsTutorialActive { get; set; }
    public bool IsFirstTimeTutorial => TutorialSource is "App_Start" or "Map";
    public bool IsPowerUpTutorialActive { get; set; }

    /// <summary>
    /// Call only while a game is set up: a missing TypeHelper, Level or TypeFlowHelper throws here.
    /// </summary>
    public GameStateData GetGameStateData() =>
        TypeHelper!.GameEventLogger.GetStateDataForGame(Game!, LevelNumber, Level!.Hash, GetGameDurationSeconds(), TypeFlowHelper!.GameTypeFlow);

    public int GetGameDurationSeconds() => stopwatchesContainer.GetTimeSeconds(StopwatchIds.Game);

    public void Reset()
    {
        // Level, flow helper and tutorial source go with it.
        data = null;
        Game = null;
        TypeHelper = null;
        IsTutorialActive = false;
    }
}

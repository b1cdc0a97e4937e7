namespace Tiles;

/// <summary>Lets the music thicken as the board empties.</summary>
public sealed class TileGameMusic
{
    readonly TrackController trackController;
    int tilesCountStart;
    int tilesCount;

    public TileGameMusic(TrackController trackController, IGameModel gameModel, GameEvents gameEvents, AppEvents appEvents, IGameProcess gameProcess)
    {
        this.trackController = trackController;
        trackController.Intensity = 0;
        gameProcess.GameStarted += game =>
        {
            tilesCountStart = tilesCount = game.Board.TilesCount;
            trackController.Intensity = 0;
            if (!gameModel.IsTutorial) gameEvents.TilesMatched += OnTilesMatched;
        };
        gameProcess.GameStopped += _ => gameEvents.TilesMatched -= OnTilesMatched;
        appEvents.NewSceneLoaded += OnNewSceneLoaded;

        // The map is loaded when the scene of this object has gone already.
        void OnNewSceneLoaded(string sceneName)
        {
            if (sceneName != TileGameScenes.MetaScene) return;
            trackController.Intensity = 0;
            appEvents.NewSceneLoaded -= OnNewSceneLoaded;
        }
    }

    void OnTilesMatched(int tileIcon)
    {
        // A set of four counts like one of three.
        tilesCount -= TileSets.TilesPerMatch;
        trackController.Intensity = 1 - (float)tilesCount / tilesCountStart;
    }
}

using Engine;
using Halvark;

namespace Tiles;

/// <summary>
/// Keeps a record of the running game while the application is in the background. If it never comes back, the next
/// start still knows how that game ended.
/// </summary>
sealed class SavedGame(GameModel gameModel, GameTypeHelper[] typeHelpers)
{
    const string TileGameStateSaved = "TileGameStateSaved";

    IGame? toldGame;

    /// <summary>The start of the running game was told, and its end was not. Only then there is an end to tell.</summary>
    public bool IsTold => gameModel.Game is { State: not (GameStates.Victory or GameStates.Loss) } game && game == toldGame;

    public static GameEndReason EndOf(GameStates state) => state == GameStates.LossRevivable ? GameEndReason.Lose : GameEndReason.Abandon;

    public void OnGameTold()
    {
        toldGame = gameModel.Game;
        Update();
    }

    public void OnFocusChanged(bool hasFocus) => Update();

    /// <summary>A game may also end in the background.</summary>
    public void Update()
    {
        // The last tiles of a won game may still be flying.
        var isWon = gameModel.Game is { IsFinished: true, Hand.IsFull: false };
        if (!App.Current.HasFocus && IsTold && !isWon) PreferencesEx.SetObject(TileGameStateSaved, gameModel.GetGameStateData());
        else if (App.Current.Preferences.Has(TileGameStateSaved)) App.Current.Preferences.Delete(TileGameStateSaved);
        else return;
        App.Current.Preferences.Save();
    }

    /// <summary>Logs the end of a game that was lost with the application.</summary>
    public void LogAbandonedGame()
    {
        if (!App.Current.Preferences.Has(TileGameStateSaved)) return;
        try
        {
            if (PreferencesEx.GetObject<GameStateData>(TileGameStateSaved) is not { } state)
                Log.Error("Error trying to deserialize GameStateSave object.");
            else if (Array.Find(typeHelpers, helper => helper.GameType == state.GameType) is not { } typeHelper)
                Log.Error($"Can't find game event logger for game type {state.GameType}!");
            else
                typeHelper.GameEventLogger.LogGameEnd(EndOf(state.State), state);
        }
        catch (Exception e)
        {
            Log.Exception(new LogAbandonedGameException(e));
        }
        App.Current.Preferences.Delete(TileGameStateSaved);
        App.Current.Preferences.Save();
    }
}

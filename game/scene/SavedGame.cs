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

    public void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus)
        {
            App.Current.Preferences.Delete(TileGameStateSaved);
            App.Current.Preferences.Save();
            return;
        }
        if (gameModel.Game is null or { State: GameStates.Victory or GameStates.Loss } || gameModel.IsTutorialActive) return;
        PreferencesEx.SetObject(TileGameStateSaved, gameModel.GetGameStateData());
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
                typeHelper.GameEventLogger.LogGameEnd(state.State == GameStates.LossRevivable ? GameEndReason.Lose : GameEndReason.Abandon, state);
        }
        catch (Exception e)
        {
            Log.Exception(new LogAbandonedGameException(e));
        }
        App.Current.Preferences.Delete(TileGameStateSaved);
        App.Current.Preferences.Save();
    }
}

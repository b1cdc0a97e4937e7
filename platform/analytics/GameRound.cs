using Engine;

namespace Halvark;

/// <summary>
/// All events from a "Game_Start" to its "Game_End" carry one id, whichever way they go to the server. It survives the end of
/// the program.
/// </summary>
static class GameRound
{
    const string IdKey = "KVQ_Analytics_GameRoundId";

    /// <summary>The id for an event, or null outside of a game.</summary>
    public static string? IdFor(string eventName)
    {
        var preferences = App.Current.Preferences;
        if (eventName == AnalyticEvents.GameStart) preferences.Set(IdKey, Guid.NewGuid().ToString());
        var id = preferences.Get(IdKey, "");
        if (eventName == AnalyticEvents.GameEnded) preferences.Set(IdKey, "");
        return id == "" ? null : id;
    }
}

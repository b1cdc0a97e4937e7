/*
 * Holds one event under the JSON names that the server gets. EventUpload makes one from an Event
 * and adds id, session and offline state, while OldStat fills one from an old stored element; both
 * are serialized right away. With OptIn, a property without JsonProperty stays out of the text.
 */
using System.Globalization;
using Engine;
using Newtonsoft.Json;

namespace Halvark;

/// <summary>An event as the maker's server gets it, whichever way it came.</summary>
[JsonObject(MemberSerialization.OptIn)]
sealed class Stat()
{
    /// <summary>
    /// The payload is the event's own dictionary, not a copy, so serialize before the game can
    /// change it.
    /// </summary>
    public Stat(Event e) : this()
    {
        (Name, GameType, ScreenName, Subgame) = (e.Name, e.GameType, e.ScreenName, e.Subgame);
        (ArgumentType, ArgumentValue, Payload) = (e.ArgumentType, e.ArgumentValue, e.Payload);
        // Events held back until the file was loaded bring their own time.
        CreatedAt = (e.Time ?? App.Current.Clock.GetUtcNow().UtcDateTime).ToString("O", CultureInfo.InvariantCulture);
        AppVersion = SDK.Stats.AppVersion;
    }

    /// <summary>
    /// Stays 0 for elements below version 5 and for the upload's reports other than the one on
    /// loading.
    /// </summary>
    [JsonProperty("id")]
    public int Id { get; init; }

    [JsonProperty("name")]
    public string? Name { get; init; }

    [JsonProperty("game_type")]
    public string? GameType { get; init; }

    [JsonProperty("screen_name")]
    public string? ScreenName { get; init; }

    [JsonProperty("argument_type")]
    public string? ArgumentType { get; init; }

    [JsonProperty("argument_value")]
    public string? ArgumentValue { get; init; }

    [JsonProperty("subgame")]
    public string? Subgame { get; init; }

    [JsonProperty("payload")]
    public Dictionary<string, object?>? Payload { get; init; }

    /// <summary>In UTC and the round-trip form.</summary>
    [JsonProperty("created_at")]
    public string? CreatedAt { get; init; }

    [JsonProperty("app_version")]
    public string? AppVersion { get; init; }

    [JsonProperty("offline")]
    public bool Offline { get; init; }

    [JsonProperty("session_id")]
    public int SessionNumber { get; init; }
}

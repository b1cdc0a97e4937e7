/*
 * Answers the config getters from a JSON object in memory, looked up anew on each call. Update
 * swaps that object before it calls the subscribed handlers, so a handler that reads settings sees
 * the new ones.
 */
using Halvark;
using Newtonsoft.Json.Linq;

namespace Tiles.Tests;

/// <summary>Remote settings that a test writes as JSON.</summary>
sealed class FakeRemoteConfig(string json = "{}") : IRemoteConfig
{
    JObject values = JObject.Parse(json);
    Action? updated;

    /// <summary>Replaces all values, as after an answer of the server.</summary>
    public void Update(string newJson)
    {
        values = JObject.Parse(newJson);
        updated?.Invoke();
    }

    public int GetInt(string key) => GetIntWithExplicitDefaultValue(key, 0);

    /// <summary>
    /// A missing key and a JSON null both come out as null here and take the default.
    /// </summary>
    public int GetIntWithExplicitDefaultValue(string key, int defaultValue) => values.Value<int?>(key) ?? defaultValue;

    public bool GetBool(string key) => GetBoolWithExplicitDefaultValue(key, false);

    public bool GetBoolWithExplicitDefaultValue(string key, bool defaultValue) => values.Value<bool?>(key) ?? defaultValue;

    public string? GetString(string key) => GetStringWithExplicitDefaultValue(key, null);

    public string? GetStringWithExplicitDefaultValue(string key, string? defaultValue) => values.Value<string?>(key) ?? defaultValue;

    /// <summary>
    /// A JSON null is still a token, so it goes through the conversion. Just a missing key returns
    /// null at once.
    /// </summary>
    public T? GetObject<T>(string key) where T : class => values[key] is { } value ? JSON.Convert<T>(value) : null;

    public void SubscribeUpdateHandler(Action handler) => updated += handler;

    public void UnsubscribeUpdateHandler(Action handler) => updated -= handler;
}

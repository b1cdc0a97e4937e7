namespace Tiles;

/// <summary>The settings that come from the server, as the game reads them.</summary>
public interface IRemoteConfig
{
    int GetInt(string key);

    int GetIntWithExplicitDefaultValue(string key, int defaultValue);

    bool GetBool(string key);

    bool GetBoolWithExplicitDefaultValue(string key, bool defaultValue);

    string? GetString(string key);

    string? GetStringWithExplicitDefaultValue(string key, string? defaultValue);

    /// <summary>A new object read from the key's JSON, or null when it is missing or of another form.</summary>
    T? GetObject<T>(string key) where T : class;

    /// <summary>The handler runs whenever new values were received.</summary>
    void SubscribeUpdateHandler(Action handler);

    void UnsubscribeUpdateHandler(Action handler);
}

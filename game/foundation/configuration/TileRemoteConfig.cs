/*
 * Passes the game's reads on to the platform's remote configuration and adds the fallbacks. The
 * short getters call their explicit-default counterparts, so each kind of value has one path to
 * the platform.
 */
using Halvark;

namespace Tiles;

/// <summary>The game's view of the platform's remote configuration.</summary>
public sealed class TileRemoteConfig(RemoteConfig remoteConfig) : IRemoteConfig
{
    /// <summary>
    /// A missing number reads as 0; callers that must tell the two apart should give their own
    /// default.
    /// </summary>
    public int GetInt(string key) => GetIntWithExplicitDefaultValue(key, 0);

    public int GetIntWithExplicitDefaultValue(string key, int defaultValue) => remoteConfig.GetIntWithExplicitDefaultValue(key, defaultValue);

    public bool GetBool(string key) => GetBoolWithExplicitDefaultValue(key, false);

    public bool GetBoolWithExplicitDefaultValue(string key, bool defaultValue) => remoteConfig.GetBoolWithExplicitDefaultValue(key, defaultValue);

    public string? GetString(string key) => GetStringWithExplicitDefaultValue(key, null);

    public string? GetStringWithExplicitDefaultValue(string key, string? defaultValue) =>
        remoteConfig.GetStringWithExplicitDefaultValue(key, defaultValue);

    /// <summary>
    /// Has no fallback, so callers must handle null, as GetObject in TileGameConfig does.
    /// </summary>
    public T? GetObject<T>(string key) where T : class => remoteConfig.GetObject<T>(key);

    public void SubscribeUpdateHandler(Action handler) => remoteConfig.Updated += handler;

    /// <summary>
    /// Removal works by delegate equality: pass the same method on the same target. A newly written
    /// lambda would not match.
    /// </summary>
    public void UnsubscribeUpdateHandler(Action handler) => remoteConfig.Updated -= handler;
}

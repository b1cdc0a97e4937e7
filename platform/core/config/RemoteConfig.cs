using System.Globalization;
using System.Security.Cryptography;
using Engine;
using Halvark.Logging;
using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>
/// Settings by keys like "debug/log_level". Local overrides come first, then the values last received from the game
/// server, then those built in.
/// </summary>
public sealed class RemoteConfig
{
    const string SimpleStorageKey = "KVQAnalytics/remote_config";

    readonly TaskCompletionSource fetching = new();
    JObject? defaultValues, downloadedValues, fetchedValues, localOverrides;
    bool initialized;

    /// <summary>Raised whenever values were received, applied or not.</summary>
    public event Action? Fetched;

    /// <summary>Raised when settings may have changed.</summary>
    public event Action? Updated;

    /// <summary>Ends with the first answer of the server.</summary>
    public Task FetchingTask => fetching.Task;

    /// <summary>Otherwise received values wait for <see cref="ApplyFetchedValues"/>.</summary>
    public bool AutoApplyFetchedValues { get; set; } = true;

    public Func<JObject?> DefaultValuesProvider { get; set; } = () => JSON.DeserializeFromResources<JObject>("RemoteConfig", optional: true);

    public bool GetBool(string key) => GetBoolWithExplicitDefaultValue(key, false);

    public int GetInt(string key) => GetIntWithExplicitDefaultValue(key, 0);

    public long GetLong(string key) => GetLongWithExplicitDefaultValue(key, 0);

    public float GetFloat(string key) => GetFloatWithExplicitDefaultValue(key, 0);

    public string? GetString(string key) => GetStringWithExplicitDefaultValue(key, null);

    public bool GetBoolWithExplicitDefaultValue(string key, bool defaultValue) => Get(key, Convert.ToBoolean, defaultValue);

    /// <summary>Halves are rounded to the even number.</summary>
    public int GetIntWithExplicitDefaultValue(string key, int defaultValue) => Get(key, Convert.ToInt32, defaultValue);

    public long GetLongWithExplicitDefaultValue(string key, long defaultValue) => Get(key, Convert.ToInt64, defaultValue);

    public float GetFloatWithExplicitDefaultValue(string key, float defaultValue) => Get(key, Convert.ToSingle, defaultValue);

    public string? GetStringWithExplicitDefaultValue(string key, string? defaultValue)
    {
        try
        {
            if (Find(key) is not JValue value) return defaultValue;
            if (!key.Contains('/')) return value.Value as string ?? defaultValue;
            return value.Value == null ? null : Convert.ToString(value.Value, CultureInfo.InvariantCulture);
        }
        catch (Exception)
        {
            return defaultValue;
        }
    }

    /// <summary>The value as an object, or the type's default when it is missing or of another form.</summary>
    public T? Get<T>(string key)
    {
        try
        {
            return Find(key) is { } value ? JSON.Convert<T>(value) : default;
        }
        catch (Exception e)
        {
            LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "RemoteConfig").Error?.Log($"Failed to deserialize json object for key \"{key}\"");
            Log.Exception(e);
            return default;
        }
    }

    public T? GetObject<T>(string key) => Get<T>(key);

    /// <summary>Takes the settings of the server's answer; an answer without settings leaves all as it was.</summary>
    public void NewValuesFetched(JObject? values)
    {
        fetchedValues = values;
        if (AutoApplyFetchedValues) ApplyFetchedValues();
        fetching.TrySetResult();
        Fetched?.SafeInvoke();
    }

    public void ApplyFetchedValues()
    {
        if (fetchedValues == null) return;
        (downloadedValues, fetchedValues) = (fetchedValues, null);
        Save(downloadedValues).Forget();
        Updated?.SafeInvoke();
    }

    /// <summary>Replaces all overrides by the members of a JSON object.</summary>
    public void SetLocalOverrides(string json) => localOverrides = JSON.DeserializeObject(json);

    T Get<T>(string key, Func<object, IFormatProvider, T> convert, T defaultValue)
    {
        try
        {
            return Find(key) is JValue { Value: { } value } ? convert(value, CultureInfo.InvariantCulture) : defaultValue;
        }
        catch (Exception)
        {
            return defaultValue;
        }
    }

    JToken? Find(string key)
    {
        Init();
        var path = key.Split('/');
        return Find(localOverrides, path) ?? Find(downloadedValues, path) ?? Find(defaultValues, path);
    }

    static JToken? Find(JObject? layer, string[] path)
    {
        var value = layer?[path[0]];
        if (value is null or { Type: JTokenType.Null } || (value is JValue && path.Length > 1)) return null;

        // Inside a tree, a name that leads into an array or a plain value throws.
        foreach (var name in path.AsSpan(1)) value = value?[name];
        return value;
    }

    void Init()
    {
        if (initialized) return;
        initialized = true;
        defaultValues = DefaultValuesProvider();
        downloadedValues ??= Storage.Fetched.Load<JObject>(SimpleStorageKey);
    }

    /// <summary>For the next start. Without it this run still has its settings.</summary>
    static async Task Save(JObject values)
    {
        var hash = "none";
        try
        {
            Storage.Fetched.Save(SimpleStorageKey, values);
            var files = App.Current.Files;
            var path = Storage.Fetched.FilePathForKey(SimpleStorageKey);
            await App.Current.Background.Do(() => hash = Convert.ToHexStringLower(SHA256.HashData(files.Read(path, File.ReadAllBytes)!)));
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }

        SDK.Analytics.LogEvent("RemoteConfigSaved", new() { ["hash"] = hash });
    }
}

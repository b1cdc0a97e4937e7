using Engine;

namespace Halvark;

/// <summary>What the manifest of the installed package says beside the program: false, 0 or null where it says nothing.</summary>
public static class AndroidManifest
{
    public static bool HasKey(string key) => Read<bool>("containsKey", key);

    public static bool GetBool(string key) => Read<bool>("getBoolean", key);

    public static int GetInt(string key) => Read<int>("getInt", key);

    public static string? GetString(string key) => Read<string>("getString", key);

    static T? Read<T>(string method, string key) => App.Share<Loaded>().Metadata is { } metadata ? metadata.Call<T>(method, key) : default;

    sealed class Loaded
    {
        public Plugin? Metadata { get; } = Plugins.Call<Plugin>("android.content.pm.ApplicationInfo", "metaData");
    }
}

using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark.Ads;

/// <summary>What a provider is asked for.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class AdUnitData
{
    [JsonExtensionData]
    readonly Dictionary<string, JToken> customData = [];

    /// <summary>The name of the provider.</summary>
    [JsonProperty("mediation")]
    public string? Mediation { get; init; }

    [JsonProperty("android_adunit_id")]
    public string? AdUnitId { get; init; }

    /// <summary>For analytics.</summary>
    [JsonProperty("tag")]
    public string? Tag { get; init; }

    /// <summary>A value that only some providers know.</summary>
    public T GetCustomData<T>(string key, T defaultValue)
    {
        try
        {
            return customData.GetValueOrDefault(key) is { } value ? value.ToObject<T>() ?? defaultValue : defaultValue;
        }
        catch (Exception)
        {
            return defaultValue;
        }
    }
}

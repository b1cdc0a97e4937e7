using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>Reads the free values that the server adds to a record.</summary>
static class AttributeExtensions
{
    public static T? Get<T>(this Dictionary<string, object?>? attributes, string key)
    {
        if (attributes?.GetValueOrDefault(key) is not { } value) return default;
        try
        {
            return JToken.FromObject(value).ToObject<T>();
        }
        catch (Exception)
        {
            // Whatever the server sent, it is not what was asked for.
            return default;
        }
    }
}

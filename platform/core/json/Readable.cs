using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>One mistake on the server must not cost the whole answer: what cannot be read is left out.</summary>
static class Readable
{
    public static T? Read<T>(JToken entry, JsonSerializer serializer) where T : class
    {
        try
        {
            return entry.ToObject<T>(serializer);
        }
        catch (Exception e) when (e is JsonException or FormatException or OverflowException or ArgumentException)
        {
            Log.Error($"[KVQSDK] Left out an unreadable {typeof(T).Name}: {e.Message}");
            return null;
        }
    }
}

/*
 * Reads a JSON object member by member through Readable.Read into a dictionary.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>Reads the entries that can be read. The map is never null.</summary>
sealed class ReadableMapConverter<T> : JsonConverter<Dictionary<string, T>> where T : class
{
    public override bool CanWrite => false;

    public override Dictionary<string, T> ReadJson(
        JsonReader reader, Type objectType, Dictionary<string, T>? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        var map = new Dictionary<string, T>();
        // Loading the whole value moves the reader past it even when it is no object, so the rest
        // of the answer can still be read.
        if (JToken.Load(reader) is not JObject members) return map;
        foreach (var (name, entry) in members)
        {
            // A JSON null is left out like an unreadable entry, so no key holds null.
            if (entry != null && Readable.Read<T>(entry, serializer) is { } value) map[name] = value;
        }

        return map;
    }

    public override void WriteJson(JsonWriter writer, Dictionary<string, T>? value, JsonSerializer serializer) => throw new NotSupportedException();
}

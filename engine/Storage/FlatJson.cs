using Newtonsoft.Json;

namespace Engine;

/// <summary>Reads one JSON object of simple values. Going token by token spares the start of the program a serialiser.</summary>
static class FlatJson
{
    /// <summary>A value that is read as null is left out.</summary>
    public static Dictionary<string, T> Read<T>(string text, Func<JsonReader, T?> read) where T : class
    {
        var values = new Dictionary<string, T>();
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        if (!reader.Read() || reader.TokenType != JsonToken.StartObject) throw new JsonException("No object was found.");
        while (reader.Read() && reader.TokenType == JsonToken.PropertyName)
        {
            var key = (string)reader.Value!;
            reader.Read();
            if (read(reader) is { } value) values[key] = value;
            reader.Skip();
        }

        if (reader.TokenType != JsonToken.EndObject) throw new JsonException("The object has no end.");
        return values;
    }
}

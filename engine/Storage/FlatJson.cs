using Newtonsoft.Json;

namespace Engine;

/// <summary>Reads one JSON object of simple values. Going token by token spares the start of the program a serialiser.</summary>
static class FlatJson
{
    public static Dictionary<string, T> Read<T>(string text, Func<JsonReader, T> read)
    {
        var values = new Dictionary<string, T>();
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        if (!reader.Read() || reader.TokenType != JsonToken.StartObject) throw new JsonException("No object was found.");
        while (reader.Read() && reader.TokenType == JsonToken.PropertyName)
        {
            var key = (string)reader.Value!;
            reader.Read();
            values[key] = read(reader);
        }

        if (reader.TokenType != JsonToken.EndObject) throw new JsonException("The object has no end.");
        return values;
    }
}

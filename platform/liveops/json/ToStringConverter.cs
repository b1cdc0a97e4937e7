/*
 * Carries nested JSON through a string member: reading takes in the whole value, and writing puts
 * the text back as JSON, not as a quoted string.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark.LiveOpsClient;

/// <summary>Keeps a JSON object as its compact text.</summary>
sealed class ToStringConverter : JsonConverter<string>
{
    public override string? ReadJson(JsonReader reader, Type objectType, string? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        var value = JToken.Load(reader);
        // A JSON null becomes null, not the text "null".
        return value.Type == JTokenType.Null ? null : value.ToString(Formatting.None);
    }

    public override void WriteJson(JsonWriter writer, string? value, JsonSerializer serializer)
    {
        // Raw text is written unchecked, so it must be valid JSON.
        if (string.IsNullOrEmpty(value)) writer.WriteNull();
        else writer.WriteRawValue(value);
    }
}

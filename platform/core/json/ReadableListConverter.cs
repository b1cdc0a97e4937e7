/*
 * Reads a JSON array entry by entry through Readable.Read and drops the nulls it returns.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>Reads the entries that can be read. The list is never null.</summary>
sealed class ReadableListConverter<T> : JsonConverter<T[]> where T : class
{
    public override bool CanWrite => false;

    /// <summary>
    /// With an unreadable second of three entries the array has two, so positions may shift.
    /// Anything but an array gives an empty one.
    /// </summary>
    public override T[] ReadJson(JsonReader reader, Type objectType, T[]? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        JToken.Load(reader) is JArray list ? [.. list.Select(entry => Readable.Read<T>(entry, serializer)).OfType<T>()] : [];

    public override void WriteJson(JsonWriter writer, T[]? value, JsonSerializer serializer) => throw new NotSupportedException();
}

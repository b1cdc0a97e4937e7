using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>For a part of an answer without which the rest still counts: null when it cannot be read.</summary>
sealed class ReadableConverter<T> : JsonConverter<T> where T : class
{
    public override bool CanWrite => false;

    public override T? ReadJson(JsonReader reader, Type objectType, T? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        Readable.Read<T>(JToken.Load(reader), serializer);

    public override void WriteJson(JsonWriter writer, T? value, JsonSerializer serializer) => throw new NotSupportedException();
}

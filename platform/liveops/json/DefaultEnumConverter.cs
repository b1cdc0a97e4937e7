using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Halvark.LiveOpsClient;

/// <summary>Reads what this version does not know as the first member of the enum.</summary>
sealed class DefaultEnumConverter : StringEnumConverter
{
    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        try
        {
            return base.ReadJson(reader, objectType, existingValue, serializer);
        }
        catch (JsonException)
        {
            reader.Skip();
            return Activator.CreateInstance(objectType);
        }
    }
}

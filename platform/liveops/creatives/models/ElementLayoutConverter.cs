/*
 * Turns one JSON entry into an ElementLayout: the type is read first, and ValueTypes then tells
 * which class its value becomes. A new element type needs a line in that table, or its entries are
 * read as null.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark.LiveOpsClient;

/// <summary>Reads the value of an element as its type demands. Types that this version does not know are left out.</summary>
sealed class ElementLayoutConverter : JsonConverter<ElementLayout>
{
    /// <summary>
    /// A null class marks a known type that carries no value, unlike a type that is missing here.
    /// </summary>
    static readonly Dictionary<ElementType, Type?> ValueTypes = new()
    {
        [ElementType.Text] = typeof(TextLayoutValue),
        [ElementType.TextLocalised] = typeof(TextLocalisedLayoutValue),
        [ElementType.Timer] = typeof(TimerLayoutValue),
        [ElementType.OfferContainer] = typeof(ShopItem),
        [ElementType.PiggyOfferContainer] = typeof(ShopItem),
        [ElementType.PiggyBankContainer] = typeof(PiggyBankContainerLayoutValue),
        [ElementType.AppLinkButton] = typeof(AppLinkButtonLayoutValue),
        [ElementType.CreativeClose] = null,
    };

    /// <summary>
    /// Keeps Json.NET from using this converter for writing.
    /// </summary>
    public override bool CanWrite => false;

    public override ElementLayout? ReadJson(
        JsonReader reader, Type objectType, ElementLayout? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // Loading the whole object lets "type" stand after "value", and moves the reader past
        // entries that are then left out.
        var entry = JObject.Load(reader);
        var type = entry["type"]?.ToObject<ElementType>(serializer) ?? ElementType.None;
        if (!ValueTypes.TryGetValue(type, out var valueType)) return null;
        // A missing value is kept as null here and throws only when an element calls Read.
        return new(type, (string?)entry["internal_name"] ?? "", valueType == null ? null : entry["value"]?.ToObject(valueType, serializer));
    }

    public override void WriteJson(JsonWriter writer, ElementLayout? value, JsonSerializer serializer) => throw new NotSupportedException();
}

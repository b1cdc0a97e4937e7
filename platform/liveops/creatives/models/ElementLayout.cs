using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>What one element of a popup shows.</summary>
/// <param name="InternalName">The name of the element in the popup.</param>
/// <param name="Value">Of the class that belongs to the type.</param>
[JsonConverter(typeof(ElementLayoutConverter))]
public sealed record ElementLayout(ElementType Type, string InternalName, object? Value)
{
    internal T Read<T>() where T : class =>
        Value as T ?? throw new InvalidDataException($"'{InternalName}' has no {typeof(T).Name} but the value of a {Type}.");
}

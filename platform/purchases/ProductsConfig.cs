using Newtonsoft.Json;

namespace Halvark;

/// <summary>The products that a configuration file lists.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ProductsConfig
{
    [JsonProperty("products")]
    public List<Product> Products { get; set; } = [];
}

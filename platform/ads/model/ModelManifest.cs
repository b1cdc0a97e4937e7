using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark.Ads;

/// <summary>Which features a model reads, by the names of its inputs.</summary>
[JsonObject(MemberSerialization.OptIn)]
sealed class ModelManifest
{
    [JsonProperty("inputs")]
    public Dictionary<string, InputMetadata?>? Inputs { get; init; }

    [JsonProperty("model_url")]
    public string? ModelUrl { get; init; }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class InputMetadata
    {
        /// <summary>"float" or "float32", "int", "int32" or "int64".</summary>
        [JsonProperty("type")]
        public string? Type { get; init; }

        /// <summary>The values of the input, in this order.</summary>
        [JsonProperty("features")]
        public IReadOnlyList<FeatureMetadata> Features { get; init; } = [];
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class FeatureMetadata
    {
        [JsonProperty("name")]
        public string Name { get; init; } = "";

        /// <summary>For a feature that is not known.</summary>
        [JsonProperty("default")]
        public JValue? Default { get; init; }

        /// <summary>Numbers for texts.</summary>
        [JsonProperty("str_mapping")]
        public Dictionary<string, int>? StringRemap { get; init; }
    }
}

using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>What an advert must pay, in US dollars for a thousand impressions. The waterfall goes before the range.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CpmFloorSettings
{
    [JsonProperty("range")]
    public CpmRange? Range { get; init; }

    [JsonProperty("waterfall")]
    public CpmWaterfall? Waterfall { get; init; }

    /// <summary>Multiplies the base floor: more after each success, less after each failure.</summary>
    [JsonObject(MemberSerialization.OptIn)]
    public sealed class CpmRange
    {
        [JsonProperty("min")]
        public float Min { get; init; }

        [JsonProperty("initial")]
        public float Initial { get; init; }

        [JsonProperty("max")]
        public float Max { get; init; }

        [JsonProperty("step")]
        public float Step { get; init; }

        /// <summary>When the bounds are the wrong way round, the lower one holds.</summary>
        public float MultiplierAt(int steps) => MathF.Max(MathF.Min(Initial + Step * steps, Max), Min);
    }

    /// <summary>From the highest floor to the lowest: one line down after each failure.</summary>
    [JsonObject(MemberSerialization.OptIn)]
    public sealed class CpmWaterfall
    {
        [JsonProperty("lines")]
        public IReadOnlyList<WaterfallLine?>? Lines { get; init; }

        /// <summary>The base floor when no line tells one.</summary>
        public float FloorAt(int line, float baseFloor)
        {
            float[] floors = [.. (Lines ?? []).Select(l => l?.FloorOver(baseFloor)).OfType<float>().OrderDescending()];
            return floors.Length == 0 ? baseFloor : floors[line % floors.Length];
        }
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class WaterfallLine
    {
        /// <summary>"fixed" or "multiplier".</summary>
        [JsonProperty("type")]
        public string? Type { get; init; }

        [JsonProperty("value")]
        public float Value { get; init; }

        /// <summary>Null for a line of another type.</summary>
        public float? FloorOver(float baseFloor) => Type switch
        {
            "fixed" => Value,
            "multiplier" => Value * baseFloor,
            _ => null,
        };
    }
}

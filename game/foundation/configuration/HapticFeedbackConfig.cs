/*
 * Keeps a haptic type by name for each placement and turns the name into a HapticType only when it
 * is asked for. A key missing from the JSON leaves the built-in name in place.
 */
using Halvark;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>The haptic type of each placement, remote key "haptic". An empty text is no feedback.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class HapticFeedbackConfig : ValidatableConfig
{
    /// <summary>
    /// The name stands both in the attribute and in the initializer, so change the two together.
    /// </summary>
    [JsonProperty("tile_tap")]
    [IsNullOrWhiteSpace("ImpactLight")]
    public string? TileTapFeedback { get; set; } = "ImpactLight";

    [JsonProperty("tile_tap_match")]
    [IsNullOrWhiteSpace("")]
    public string? TileMatchFeedback { get; set; } = "";

    [JsonProperty("powerup_undo")]
    [IsNullOrWhiteSpace("ImpactMedium")]
    public string? UndoFeedback { get; set; } = "ImpactMedium";

    [JsonProperty("powerup_shuffle")]
    [IsNullOrWhiteSpace("ImpactMedium")]
    public string? ShuffleFeedback { get; set; } = "ImpactMedium";

    [JsonProperty("powerup_magicmatch")]
    [IsNullOrWhiteSpace("ImpactMedium")]
    public string? MagicMatchFeedback { get; set; } = "ImpactMedium";

    /// <summary>Null where nothing is to be felt, also for a type that does not exist.</summary>
    public HapticType? GetFeedbackTypeForPlacement(string placement) => Parse(placement switch
    {
        HapticFeedbackPlacements.TileTap => TileTapFeedback,
        HapticFeedbackPlacements.TileMatch => TileMatchFeedback,
        HapticFeedbackPlacements.Undo => UndoFeedback,
        HapticFeedbackPlacements.Shuffle => ShuffleFeedback,
        HapticFeedbackPlacements.MagicMatch => MagicMatchFeedback,
        _ => null,
    });

    /// <summary>
    /// The cast to a nullable type matters: without it, FirstOrDefault would return the enum's zero
    /// value for an unknown name, not null. Names must match exactly, including case, and a number
    /// as text matches nothing, which Enum.Parse would accept.
    /// </summary>
    static HapticType? Parse(string? name) => Enum.GetValues<HapticType>().Where(type => type.ToString() == name).Select(type => (HapticType?)type).FirstOrDefault();
}

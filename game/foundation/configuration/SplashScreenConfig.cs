/*
 * Holds the shortest and longest stay of the splash screen, each checked against zero as its lower
 * bound and then both against each other.
 */
using Newtonsoft.Json;

namespace Tiles;

/// <summary>How long the splash screen stays, remote key "splash_screen".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SplashScreenConfig : ValidatableConfig
{
    public const int DurationMinDefault = 2;
    public const int DurationMaxDefault = 3;

    /// <summary>In seconds.</summary>
    [JsonProperty("duration_min")]
    [ValidatableInt(DurationMinDefault, MinValue = 0)]
    public int DurationMin { get; set; } = DurationMinDefault;

    [JsonProperty("duration_max")]
    [ValidatableInt(DurationMaxDefault, MinValue = 0)]
    public int DurationMax { get; set; } = DurationMaxDefault;

    [ValidationMethod]
    void ValidateOrder(Action<string> addErrorMessage)
    {
        // Equal values pass. Otherwise both are reset together, since resetting one may not
        // restore the order: with 5 and 1, a maximum put back to 3 would still be below 5.
        if (DurationMax >= DurationMin) return;
        addErrorMessage("Maximum splash screen duration can't be shorter than minimum duration");
        (DurationMin, DurationMax) = (DurationMinDefault, DurationMaxDefault);
    }
}

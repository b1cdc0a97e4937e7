/*
 * Holds the reminder settings of two power-ups and the pause between reminders. An instance made
 * with new has both sections filled, but deserializing empties them first, so a section missing
 * from the JSON stays null and can be caught by the not-null validation. Inside a section that is
 * present, a setting left out keeps its built-in value.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>When the player is reminded of a power-up, remote key "cta".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PowerUpCtaConfig : ValidatableConfig
{
    [JsonProperty("powerup_magicmatch")]
    [ValidatableNotNull]
    public MagicMatchCtaConfig MagicMatch { get; set; } = new();

    [JsonProperty("powerup_shuffle")]
    [ValidatableNotNull]
    public ShuffleCtaConfig Shuffle { get; set; } = new();

    /// <summary>Seconds between two reminders.</summary>
    [JsonProperty("cooldown")]
    public int Cooldown { get; set; } = 5;

    /// <summary>Settings that leave a section out are faulty, other than those that are built in.</summary>
    [OnDeserializing]
    void ForgetSections(StreamingContext context) => (MagicMatch, Shuffle) = (null!, null!);

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class MagicMatchCtaConfig
    {
        [JsonProperty("enabled")]
        public bool Enabled { get; set; }

        [JsonProperty("no_input_duration")]
        public int NoInputDuration { get; set; } = 3;

        [JsonProperty("game_progress")]
        public int GameProgressPercent { get; set; } = 50;

        [JsonProperty("min_tiles_in_hand_count")]
        public int MinTilesInHand { get; set; } = 5;

        /// <summary>
        /// Turns the percentage into a fraction. The float divisor matters: 50 gives 0.5, while
        /// dividing by the integer 100 would give 0.
        /// </summary>
        public float GameProgress => GameProgressPercent / 100f;
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class ShuffleCtaConfig
    {
        [JsonProperty("enabled")]
        public bool Enabled { get; set; }

        [JsonProperty("no_input_duration")]
        public int NoInputDuration { get; set; } = 10;
    }
}

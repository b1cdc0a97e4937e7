/*
 * Holds translation keys, not finished texts; a key left out of the JSON keeps its built-in value,
 * while an explicit null overwrites it, so readers must allow for null.
 */
using Newtonsoft.Json;

namespace Tiles;

/// <summary>The texts of the privacy screen, remote key "privacy_policy_popup".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PrivacyPolicyConfig
{
    [JsonProperty("title_translation_key")]
    public string? TitleTranslationKey { get; set; } = "pp_tc_popup/header";

    [JsonProperty("body_translation_key")]
    public string? BodyTranslationKey { get; set; } = "pp_tc_popup/description";

    [JsonProperty("button_translation_key")]
    public string? ButtonTranslationKey { get; set; } = "pp_tc_popup/accept_button";
}

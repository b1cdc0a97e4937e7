using Newtonsoft.Json;

namespace Tiles;

/// <summary>The choice of languages, remote key "localizations_config".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LocalizationsConfig
{
    /// <summary>A language code, or "system" or "current".</summary>
    [JsonProperty("default_language")]
    public string? DefaultLanguage { get; set; }

    [JsonProperty("supported_languages")]
    public List<string>? SupportedLanguages { get; set; }

    [JsonProperty("languages_in_popup")]
    public List<string>? LanguagesInPopup { get; set; }

    [JsonProperty("show_languages_popup")]
    public bool ShowLanguagesPopup { get; set; }
}

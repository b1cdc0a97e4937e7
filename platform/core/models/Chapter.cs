using Newtonsoft.Json;

namespace Halvark.Models;

/// <summary>A run of levels, as the servers describe it. Each game adds settings of its own.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class Chapter<TChapterConfig>
{
    [JsonProperty("id")]
    public int Id { get; set; }

    [JsonProperty("levels_number")]
    public int LevelsCount { get; set; }

    [JsonProperty("name")]
    public string? Name { get; set; }

    [JsonProperty("name_translation_key")]
    public string? NameTranslationKey { get; set; }

    [JsonProperty("ui_theme")]
    public string? UITheme { get; set; }

    /// <summary>For completing the chapter.</summary>
    [JsonProperty("rewards")]
    public Reward[]? Rewards { get; set; }

    [JsonProperty("config")]
    public TChapterConfig? Config { get; set; }

    public bool HasRewards => Rewards is { Length: > 0 };
}

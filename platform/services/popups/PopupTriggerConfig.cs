using Newtonsoft.Json;

namespace Halvark;

/// <summary>Which popups come in which order, and at which counts of starts.</summary>
public sealed class PopupTriggerConfig
{
    [JsonProperty("order")]
    public List<string?>? Order { get; set; }

    [JsonProperty("triggers")]
    public Dictionary<string, PopupTrigger?>? PopupTriggers { get; set; }

    public sealed class PopupTrigger
    {
        [JsonProperty("conditions")]
        public Condition?[]? Conditions { get; set; }
    }

    /// <summary>Holds when both counts are listed.</summary>
    public sealed class Condition
    {
        [JsonProperty("app_starts")]
        public List<int>? AppStart { get; set; }

        [JsonProperty("game_starts")]
        public List<int>? GameStart { get; set; }
    }
}

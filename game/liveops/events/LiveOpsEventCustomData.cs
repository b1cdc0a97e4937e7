using Newtonsoft.Json;

namespace Tiles;

/// <summary>What a goal of any event may switch on.</summary>
public class LiveOpsEventCustomData
{
    /// <summary>Who gives up a level is told what gets lost.</summary>
    [JsonProperty("confirmation_popup_enabled")]
    public bool ConfirmationPopupEnabled { get; set; }

    /// <summary>The bar leads to the list of all goals.</summary>
    [JsonProperty("progression_popup")]
    public bool ProgressionPopupEnabled { get; set; }
}

/*
 * Holds the unlock settings of Level Express and corrects a negative level during validation.
 */
using Newtonsoft.Json;

namespace Tiles;

/// <summary>Remote key "liveops_events".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LiveOpsEventsConfig : ValidatableConfig
{
    [JsonProperty("level_express")]
    [ValidatableNotNull]
    public LiveOpsEventUnlockConfig LevelExpressUnlockConfig { get; set; } = new();

    [ValidationMethod]
    void ValidateUnlockLevel(Action<string> addErrorMessage)
    {
        // Level 0 is allowed. A level of -1 is reported, and the new section brings back 15.
        if (LevelExpressUnlockConfig.UnlockLevel >= 0) return;
        addErrorMessage("Level Express Unlock Level can't be negative.");
        LevelExpressUnlockConfig = new();
    }
}

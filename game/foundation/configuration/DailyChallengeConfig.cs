/*
 * Holds the switch, the limits and the notifications of the daily challenge. Built-in values stand
 * for keys that the JSON leaves out, and validation then handles values that are out of range. The
 * challenge itself is off unless the JSON turns it on.
 */
using Newtonsoft.Json;

namespace Tiles;

/// <summary>Remote key "daily_challenge_settings".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class DailyChallengeConfig : ValidatableConfig
{
    [JsonProperty("enabled")]
    public bool Enabled { get; set; }

    /// <summary>The map level at which the daily challenge unlocks.</summary>
    [JsonProperty("unlock_level")]
    [ValidatableInt(10, MinValue = 0, IsMinInclusive = false)]
    public int UnlockLevel { get; set; } = 10;

    /// <summary>Segments that can be played on one day without an ad.</summary>
    [JsonProperty("free_segments")]
    [ValidatableInt(1, MinValue = 0)]
    public int SegmentsCountFree { get; set; } = 1;

    /// <summary>
    /// Zero is allowed here and for the free segments, but not for both at once;
    /// ValidateSegmentsFreeAndRewardedSum checks that.
    /// </summary>
    [JsonProperty("rewarded_segments")]
    [ValidatableInt(1, MinValue = 0)]
    public int SegmentsCountRewarded { get; set; } = 1;

    /// <summary>
    /// Reuse makes Json.NET fill the object that is already there, so a JSON section with only some
    /// fields keeps the fallback keys of DayStart for the rest.
    /// </summary>
    [JsonProperty("new_dc_level_notification", ObjectCreationHandling = ObjectCreationHandling.Reuse)]
    [ValidatableNotNull(nameof(DayStart))]
    public TimedNotificationConfig NewChallengeUnlockedNotification { get; set; } = DayStart;

    [JsonProperty("current_dc_level_notification", ObjectCreationHandling = ObjectCreationHandling.Reuse)]
    [ValidatableNotNull(nameof(DayEnd))]
    public TimedNotificationConfig CurrentChallengeEndsNotifications { get; set; } = DayEnd;

    [JsonProperty("enable_everyday_dc_reminder_popup")]
    public bool EnableEverydayReminderPopup { get; set; }

    [JsonProperty("enable_new_dc_reminder_popup")]
    public bool EnableNewScrapbookStartedPopup { get; set; }

    [JsonProperty("power_ups_disabled")]
    public bool PowerUpsDisabled { get; set; }

    /// <summary>Settings of a daily challenge that is off are not worth an error.</summary>
    public void Validate()
    {
        // When the challenge is off, the values stay as they were read, even out of range.
        if (Enabled) Validate(dryRun: false);
    }

    /// <summary>
    /// Covers a rule over two properties, which a range on one property cannot express. Free 0 with
    /// rewarded 3 passes, but 0 and 0 is reported and both become 1, so that a day has something to
    /// play.
    /// </summary>
    [ValidationMethod]
    void ValidateSegmentsFreeAndRewardedSum(Action<string> addErrorMessage)
    {
        if (SegmentsCountFree + SegmentsCountRewarded != 0) return;
        addErrorMessage("Exception in DailyChallengeData validation: It's not possible to have free and rewarded segments "
            + "amount equal to 0. The sum must be greater or equal to 1.");
        SegmentsCountFree = SegmentsCountRewarded = 1;
    }

    /// <summary>
    /// Builds a new object at each call. With a shared one, filling the notification of one config
    /// from JSON would change it for every other config too.
    /// </summary>
    public static TimedNotificationConfig DayStart => new()
    {
        TitleLocalizationKeyFallback = "DC_Push_StartingNow_Title",
        BodyLocalizationKeyFallback = "DC_Push_StartingNow_Body",
    };

    public static TimedNotificationConfig DayEnd => new()
    {
        TitleLocalizationKeyFallback = "DC_Push_ClosingSoon_Title",
        BodyLocalizationKeyFallback = "DC_Push_ClosingSoon_Body",
    };
}

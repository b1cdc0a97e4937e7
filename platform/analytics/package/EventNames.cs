/*
 * Gives the names under which events are sent. The same texts are the keys of the counts that
 * EventCounter stores and of the remote milestones, so a changed value starts a new count and no
 * longer matches its milestone settings. Milestone names are built from these by adding the count.
 */
namespace Halvark;

/// <summary>The events that <see cref="TypedEvents"/> sends.</summary>
public static class EventNames
{
    public const string CurrencyTransactionEvent = "Currency_Transaction";
    public const string GameEndEvent = "Game_End";
    public const string GameResumeEvent = "Game_Resume";
    public const string GameStartEvent = "Game_Start";
    public const string GameSuspendEvent = "Game_Suspend";
    public const string LevelProgressionEvent = "Level_Progression";
    public const string PlayerProgressionEvent = "Player_Progression";
    public const string PowerupTransactionEvent = "Powerup_Transaction";
    public const string RewardReceivedEvent = "Reward_Received";
    public const string ScreenInteractionEvent = "Screen_Interaction";
    public const string ScreenShownEvent = "Screen_Shown";
    public const string TemporaryItemTransactionEvent = "Temporary_Item_Transaction";
    public const string UserFunnelEvent = "User_Funnel";
    public const string NoticeHandledEvent = "Notice_Handled";
    /// <summary>
    /// Equal in text to EventCategories.CumulativeRevenue, but used as a name; the two constants
    /// are independent, and so are the next one and EventCategories.RevenueGoal.
    /// </summary>
    public const string CumulativeRevenueThresholdEvent = "ccrtcumulative";
    public const string RevenueThresholdEvent = "CustomClientRevenueThresholdReached";
    /// <summary>
    /// Counted at each impression but sent only at milestones, for example as "Ad_Impression5".
    /// </summary>
    public const string AdImpression = "Ad_Impression";
    /// <summary>
    /// Sent each time and once more at a milestone: with the built-in list, the fifth also goes out
    /// as "Ad_Impression_Interstitial5".
    /// </summary>
    public const string AdImpressionInterstitial = "Ad_Impression_Interstitial";
    public const string AdImpressionRewarded = "Ad_Impression_Rewarded";
    /// <summary>
    /// The telemetry names have no method of their own; callers pass them to SendTelemetryEvent.
    /// </summary>
    public const string BatteryConsumptionEvent = "Telemetry_Battery_Consumption";
    public const string DataDownloadFrequencyEvent = "Telemetry_Data_Download_Frequency";
    public const string DataDownloadVolumeEvent = "Telemetry_Data_Download_Volume";
    public const string FirstLoadTimeEvent = "Telemetry_First_Load_Time";
    public const string FPSAverageEvent = "Telemetry_FPS_Average";
    public const string FPSStabilityEvent = "Telemetry_FPS_Stability";
    public const string GameResumeTimeEvent = "Telemetry_Game_Resume_Time";
    public const string InstallDownloadSizeEvent = "Telemetry_Install_Download_Size";
    public const string InstallStorageSizeEvent = "Telemetry_Install_Storage_Size";
    public const string RuntimeMemoryUseEvent = "Telemetry_Runtime_Memory_Use";
    public const string SubsequentLoadTimeEvent = "Telemetry_Subsequent_Load_Time";
    public const string ThermalStateEvent = "Telemetry_ThermalState";
}

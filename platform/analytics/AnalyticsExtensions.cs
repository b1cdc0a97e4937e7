/*
 * Logs what is worth knowing about a start, through the LogEvent methods of Analytics. Two flags
 * read from SDK.Stats, first startup and changed version, decide whether the installation, carrier
 * and device events are sent; the install referrer has a stored flag of its own instead. These
 * methods belong after Analytics.Init, because before it the platform's own trackers are not yet
 * in the list.
 */
using Engine;

namespace Halvark;

/// <summary>The events of a start. Most are logged only when the installation or its version is new.</summary>
static class AnalyticsExtensions
{
    const string ReferrerWasLoggedKey = "KVQ_InstallData_InstallReferrerDataWasLogged";

    static bool IsFirst => SDK.Stats.FirstStartup;

    static bool IsUpdate => SDK.Stats.AppVersion != SDK.Stats.PrevAppVersion;

    public static void LogStartupTime(this Analytics analytics) =>
        analytics.LogEvent(IsFirst ? "App_Start_Time_First" : "App_Start_Time", new()
        {
            ["time"] = StartupTime.GetTimeFromStartup(),
            ["korrin"] = (long)(App.Current.Clock.Time * 1000),
            ["sysctl"] = 0L,
        });

    public static void LogIfAppFirstStartup(this Analytics analytics)
    {
        if (IsFirst) analytics.LogEvent("App_First_Open");
    }

    public static async Task LogAdTrackingStatus(this Analytics analytics)
    {
        if (!IsFirst) return;
        // A null or empty id and the zero id all count as limited tracking.
        var isLimited = await IDFAHelper.GetAsync() is null or "" or IDFAPlugin.ZeroIDFA;
        analytics.LogEvent(isLimited ? "LAT" : "NOT_LAT", []);
    }

    public static void LogIfAppUpdated(this Analytics analytics)
    {
        if (!IsUpdate) return;
        var (from, to) = (SDK.Stats.PrevAppVersion, SDK.Stats.AppVersion);
        // The new version is sent twice, as the argument and in the payload; the old one only in
        // the payload.
        analytics.LogEvent("App_Update", "to", to, analytics.GameType, "App_Start", new() { ["from"] = from, ["to"] = to });
    }

    public static async Task LogAndroidInstallData(this Analytics analytics)
    {
        if (IsFirst || IsUpdate)
        {
            analytics.LogEventWithTrigger("InstallSourceInfo", Parse(NativeAndroidData.GetInstallSourceData()));
            analytics.LogEventWithTrigger("GP_Init", Parse(NativeAndroidData.GetPlayStoreAvailableData()));
            analytics.LogEventWithTrigger("PackageInfo_Android", Parse(NativeAndroidData.GetDeviceInstallData()));
        }

        // The stored flag is tested first, so the referrer is not requested again once logged. It
        // is set only after the event, so a reply that holds no object leaves it unset and the
        // next start asks again.
        if (PreferencesEx.GetBool(ReferrerWasLoggedKey) || Parse(await NativeAndroidData.RequestInstallReferrerData()) is not { } referrer) return;
        analytics.LogEvent("GP_Install_Referrer", referrer);
        PreferencesEx.SetBool(ReferrerWasLoggedKey, true);
    }

    public static void LogAndroidCarrierData(this Analytics analytics)
    {
        if (IsFirst || IsUpdate) analytics.LogEventWithTrigger("CarrierInfo", Parse(NativeAndroidData.GetCarrierData()));
    }

    public static void LogAndroidDeviceData(this Analytics analytics)
    {
        if (IsFirst || IsUpdate) analytics.LogEventWithTrigger("DeviceInfo", Parse(NativeAndroidData.GetDeviceData()));
    }

    public static async Task LogUserIds(this Analytics analytics)
    {
        if (!IsFirst && !IsUpdate) return;
        var firebaseId = await FirebaseAnalyticsTracker.Shared.GetInstanceId();
        var adjustId = await SDK.Adjust.GetId();
        var appsFlyerId = SDK.AppsFlyer.GetAppsFlyerId();
        analytics.LogEventWithTrigger("User_IDs", new() { ["firebase_instance_id"] = firebaseId, ["appsflyer_id"] = appsFlyerId, ["adjust_id"] = adjustId });
    }

    static void LogEventWithTrigger(this Analytics analytics, string name, Dictionary<string, object?>? payload)
    {
        // Data that could not be read as an object sends no event at all.
        if (payload == null) return;
        // Written into the caller's own dictionary. If both flags are true, "firstopen" wins.
        payload["trigger"] = IsFirst ? "firstopen" : "update";
        analytics.LogEvent(name, payload);
    }

    /// <summary>Null for a text that holds no object.</summary>
    static Dictionary<string, object?>? Parse(string? json) => JSON.DeserializeWithExplicitDefaultValue<Dictionary<string, object?>>(json, null);
}

using Engine;

namespace Halvark;

/// <summary>For a driver of UI tests that runs inside the program and calls what it finds here.</summary>
public sealed class AltTesterHelper
{
    readonly TaskCompletionSource ready = new();
    readonly AltTesterTracker tracker = new();

    static AltTesterHelper Shared => App.Share<AltTesterHelper>();

    /// <summary>The driver is connected. Events are kept for it from now on.</summary>
    public static void AltTesterReady()
    {
        if (Shared.ready.TrySetResult()) SDK.Analytics.AddTracker(Shared.tracker);
    }

    public static async Task WaitForAltTester()
    {
        var start = App.Current.Clock.GetUtcNow();
        await Shared.ready.Task;
        Log.Info($"[KVQSDK] WaitForAltTester waited {(App.Current.Clock.GetUtcNow() - start).TotalMilliseconds} ms");
    }

    public static void EnableAdsDebugLogs() => SDK.Ads.DebugLogsEnabled = true;

    public static void SetRemoteConfigOverrides(string json) => SDK.RemoteConfig.SetLocalOverrides(json);

    /// <summary>The events since the last question, as JSON texts.</summary>
    public static IReadOnlyList<string> GetLoggedAnalyticsEvents() => Shared.tracker.GetLoggedEvents();
}

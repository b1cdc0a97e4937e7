using System.Globalization;
using Engine;
using Halvark;

namespace Desktop;

/// <summary>Answers for the plugins of a phone with what a desktop knows. All answer at once.</summary>
static class DesktopPlugins
{
    const string AppSetIdKey = "Desktop_AppSetId";

    /// <summary>To be called when the application exists and before the platform starts.</summary>
    public static void Register(LaunchArguments arguments, Func<string?>? serverAddress = null)
    {
        var plugins = Plugins.Registered;
        plugins["com.halvark.logging.KVQLog"] = new() { ["setLogLevel"] = _ => null };
        plugins["com.halvark.commandline.CommandLine"] = new()
        {
            ["get"] = a => arguments[(string)a[0]!] ?? (a[0] is "gsurl" or "liveopsurl" ? serverAddress?.Invoke() : null),
        };

        plugins["com.halvark.idfaplugin.IDFAPlugin"] = new() { ["getCachedIDFA"] = _ => $"{IDFAPlugin.ZeroIDFA};True" };
        plugins["com.halvark.setappidplugin.SetAppIdPlugin"] = new() { ["getCachedSetAppId"] = _ => AppSetId() };
        plugins["com.halvark.languageCode.LanguageCode"] = new() { ["getDefaultLocale"] = _ => Locale() };
        plugins["com.halvark.MemoryPlugin"] = new() { ["getMemoryInfo"] = _ => Memory() };
        plugins["com.halvark.StartupTimeApplication"] = new() { ["timeSinceOnCreate"] = _ => (long)(App.Current.Clock.Time * 1000) };
        plugins["com.halvark.PushTokenUtils"] = new() { ["getPushToken"] = _ => null };
        plugins["com.halvark.CrossPromoAppCheck"] = new() { ["check"] = _ => false };

        plugins["com.halvark.NativeCarrierData"] = new() { ["getCarrierData"] = _ => "" };
        plugins["com.halvark.NativeDeviceData"] = new() { ["getDeviceData"] = _ => JSON.Serialize(new { model = Device.Current.Model, os = Device.Current.OperatingSystem }) };
        plugins["com.halvark.NativeInstallData"] = new()
        {
            ["getDeviceInstallData"] = _ => "",
            ["getPlayStoreAvailableData"] = _ => "",
            ["requestReferrerInstallData"] = _ => Task.FromResult(""),
        };
        plugins["com.halvark.NativeInstallSourceData"] = new() { ["getInstallSourceData"] = _ => "" };
        plugins["android.os.Build$VERSION"] = new() { ["SDK_INT"] = _ => 30 };
        plugins["com.halvark.NativePopup"] = new() { ["ShowPopup"] = a => Dialog.Show((string)a[0]!, (string)a[1]!, (string)a[2]!, (string?)a[3]) };
        plugins["com.halvark.inappreview.InAppReview"] = new() { ["RequestReview"] = _ => null };
        plugins["android.content.pm.PackageInfo"] = new() { ["versionCode"] = _ => "1" };
    }

    static string AppSetId()
    {
        var preferences = App.Current.Preferences;
        if (!preferences.Has(AppSetIdKey)) preferences.Set(AppSetIdKey, Guid.NewGuid().ToString());
        return preferences.Get(AppSetIdKey, "")!;
    }

    static string Locale() => CultureInfo.CurrentUICulture.Name is { Length: > 0 } name ? name : "en-US";

    static MemoryInfo Memory()
    {
        var memory = GC.GetGCMemoryInfo();
        var available = Math.Max(0, memory.TotalAvailableMemoryBytes - memory.MemoryLoadBytes);
        return new(memory.TotalAvailableMemoryBytes, available, memory.MemoryLoadBytes > memory.HighMemoryLoadThresholdBytes);
    }
}

/*
 * Passes each question to a plugin class by name and returns its text unchanged. Where the class
 * or method is missing the texts are null and the SDK version is 0. The referrer is the one answer
 * that has to be awaited.
 */
using Halvark.Logging;

namespace Halvark;

/// <summary>Texts about the device and the installation that go to the analytics as they are.</summary>
public static class NativeAndroidData
{
    const string InstallData = "com.halvark.NativeInstallData";
    const int FirstSdkWithInstallSource = 30;

    public static string? GetCarrierData() => Plugins.Call<string>("com.halvark.NativeCarrierData", "getCarrierData");

    public static string? GetDeviceData() => Plugins.Call<string>("com.halvark.NativeDeviceData", "getDeviceData");

    public static string? GetDeviceInstallData() => Plugins.Call<string>(InstallData, "getDeviceInstallData");

    public static string? GetPlayStoreAvailableData() => Plugins.Call<string>(InstallData, "getPlayStoreAvailableData");

    public static int GetSdkVersion() => Plugins.Call<int>("android.os.Build$VERSION", "SDK_INT");

    public static string? GetInstallSourceData()
    {
        // With version 29, or 0 where no plugin tells it, the plugin is not asked: a warning is
        // logged and the text is empty. From 30 on the result can still be null.
        if (GetSdkVersion() >= FirstSdkWithInstallSource) return Plugins.Call<string>("com.halvark.NativeInstallSourceData", "getInstallSourceData");
        LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "InstallData").Warning?.Log("Failed to get InstallSourceInfo. Build.VERSION < 30");
        return "";
    }

    public static Task<string?> RequestInstallReferrerData() => Plugins.Ask<string>(InstallData, "requestReferrerInstallData");
}

using Halvark;

namespace Desktop;

/// <summary>What the platform asks about the installation. No store has brought the game here, and no other game of the maker's is here.</summary>
sealed class InstallFacts : IDesktopPlugin
{
    public void Register(Plugins plugins)
    {
        plugins["android.content.pm.PackageInfo"] = new() { ["versionCode"] = _ => "1" };
        plugins["com.halvark.CrossPromoAppCheck"] = new() { ["check"] = _ => false };
        plugins["com.halvark.NativeInstallData"] = new()
        {
            ["getDeviceInstallData"] = _ => "",
            ["getPlayStoreAvailableData"] = _ => "",
            ["requestReferrerInstallData"] = _ => Task.FromResult(""),
        };
        plugins["com.halvark.NativeInstallSourceData"] = new() { ["getInstallSourceData"] = _ => "" };
    }
}

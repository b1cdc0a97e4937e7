namespace Halvark;

public static class BuildNumber
{
    /// <summary>The number of the installed package, or nothing.</summary>
    public static string GetBuildNumber() => Plugins.Call<string>("android.content.pm.PackageInfo", "versionCode") ?? "";
}

namespace Halvark;

public static class OpenNativeSettings
{
    /// <summary>Opens the system's settings of this application, where there are any.</summary>
    public static void Open() => Plugins.Call("android.settings.APPLICATION_DETAILS_SETTINGS", "startActivity");
}

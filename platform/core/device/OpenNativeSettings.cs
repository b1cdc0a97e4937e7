using Engine;

namespace Halvark;

public static class OpenNativeSettings
{
    /// <summary>Opens the system's settings of this application, where there are any.</summary>
    public static void Open()
    {
        try
        {
            Plugins.Call("android.settings.APPLICATION_DETAILS_SETTINGS", "startActivity");
        }
        catch (Exception e)
        {
            Log.Error(e.Message);
        }
    }
}

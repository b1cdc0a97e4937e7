/*
 * Reads the time since start from the platform's application class through one plugin call.
 */
namespace Halvark;

public static class StartupTime
{
    /// <summary>Milliseconds since the program started.</summary>
    public static long GetTimeFromStartup() =>
        Plugins.Call<long>("com.halvark.StartupTimeApplication", "timeSinceOnCreate", "GetTimeFromStartup");
}

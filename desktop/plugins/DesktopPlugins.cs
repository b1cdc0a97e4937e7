using Halvark;

namespace Desktop;

static class DesktopPlugins
{
    /// <summary>To be called when the application exists and before the platform starts.</summary>
    public static void Register(LaunchArguments arguments, Func<string?>? serverAddress = null)
    {
        Plugins.Registered["com.halvark.commandline.CommandLine"] = new()
        {
            ["get"] = a => arguments[(string)a[0]!] ?? (NamesServer((string)a[0]!) ? serverAddress?.Invoke() : null),
        };
        foreach (var plugin in AllOfKind.Make<IDesktopPlugin>()) plugin.Register(Plugins.Registered);
    }

    /// <summary>
    /// Each client of the maker's servers takes its address from an argument, as "gsurl". Without one it is sent to the
    /// server on this machine, whose port is known only now.
    /// </summary>
    static bool NamesServer(string argument) => argument.EndsWith("url", StringComparison.Ordinal);
}

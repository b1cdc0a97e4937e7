namespace Halvark;

/// <summary>The arguments that the program was started with.</summary>
public static class CommandLine
{
    /// <summary>Null when the argument was not given.</summary>
    public static string? Get(string argumentName) =>
        Plugins.Call<string>("com.halvark.commandline.CommandLine", "get", argumentName);
}

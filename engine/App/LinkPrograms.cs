/*
 * Searches the desktop's association files for a line that gives a URL scheme to a program.
 * FindFolders builds the list of folders once, from the XDG variables or their defaults, while
 * Take reads the files anew on each call.
 */
namespace Engine;

/// <summary>Knows which links a program of a Linux desktop takes. The system's own command reports success for all.</summary>
sealed class LinkPrograms(IEnumerable<string> folders)
{
    static readonly string[] Lists = ["mimeapps.list", "mimeinfo.cache", "defaults.list"];

    /// <summary>Of this user and this machine.</summary>
    public static LinkPrograms Installed { get; } = new(FindFolders());

    public bool Take(string scheme)
    {
        // For "mailto" a line must start with "x-scheme-handler/mailto=" and go on after it.
        var entry = $"x-scheme-handler/{scheme}=";
        // The chain is lazy: reading stops at the first match.
        return folders.SelectMany(_ => Lists, Path.Combine).Where(File.Exists)
            .SelectMany(File.ReadLines).Any(line => line.StartsWith(entry, StringComparison.Ordinal) && line.Length > entry.Length);
    }

    static IEnumerable<string> FindFolders()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        string[] data = [Read("XDG_DATA_HOME", Path.Combine(home, ".local/share")), .. Read("XDG_DATA_DIRS", "/usr/local/share:/usr/share").Split(':')];
        string[] settings = [Read("XDG_CONFIG_HOME", Path.Combine(home, ".config")), .. Read("XDG_CONFIG_DIRS", "/etc/xdg").Split(':')];
        return [.. settings, .. data.Select(folder => Path.Combine(folder, "applications"))];

        // A variable that is set but empty counts as unset.
        static string Read(string variable, string otherwise) =>
            Environment.GetEnvironmentVariable(variable) is { Length: > 0 } value ? value : otherwise;
    }
}

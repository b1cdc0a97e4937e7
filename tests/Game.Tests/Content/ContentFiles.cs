/*
 * Resolves paths against the content folder beside the running tests, so callers pass names such
 * as RemoteConfig.json.
 */
namespace Tiles.Tests;

/// <summary>The files that come with the program.</summary>
static class ContentFiles
{
    static readonly string folder = Path.Combine(AppContext.BaseDirectory, "content");

    public static bool Has(string path) => File.Exists(Path.Combine(folder, path));

    public static string Read(string path) => File.ReadAllText(Path.Combine(folder, path));

    /// <summary>
    /// Searches subfolders as well and sorts the paths, because the file system promises no order.
    /// </summary>
    public static IEnumerable<string> Find(string inFolder, string pattern) =>
        Directory.EnumerateFiles(Path.Combine(folder, inFolder), pattern, SearchOption.AllDirectories).Order();
}

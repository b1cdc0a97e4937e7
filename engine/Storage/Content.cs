namespace Engine;

/// <summary>The files that come with the program, named "folder/name" without extension.</summary>
public sealed class Content(string folder)
{
    // Lazy, since art is read by worker threads.
    readonly Lazy<Dictionary<string, string>> paths = new(() => Find(folder));

    public string Folder => folder;

    /// <summary>Where the file lies, with its extension.</summary>
    public string? File(string path) => paths.Value.GetValueOrDefault(path);

    public string? Text(string path) => File(path) is { } file ? System.IO.File.ReadAllText(file) : null;

    public byte[]? Bytes(string path) => File(path) is { } file ? System.IO.File.ReadAllBytes(file) : null;

    internal bool Has(string path) => paths.Value.ContainsKey(path);

    /// <summary>The names in a folder, sorted.</summary>
    internal IEnumerable<string> Names(string inFolder) => paths.Value.Keys
        .Where(path => path.StartsWith(inFolder + "/", StringComparison.Ordinal))
        .Select(path => path[(inFolder.Length + 1)..])
        .Order(StringComparer.Ordinal);

    static Dictionary<string, string> Find(string folder)
    {
        var found = new Dictionary<string, string>();
        if (!Directory.Exists(folder)) return found;
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var name = Path.ChangeExtension(Path.GetRelativePath(folder, file), null);
            found.TryAdd(name.Replace(Path.DirectorySeparatorChar, '/'), file);
        }

        return found;
    }
}

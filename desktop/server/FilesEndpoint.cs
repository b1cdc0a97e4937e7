namespace Desktop;

/// <summary>Gives out the files of the content folder. Where they name built-in files, those are given out as well.</summary>
sealed class FilesEndpoint : IEndpoint
{
    public const string Root = "/files";

    public string Path => Root;

    public ServerAnswer Answer(ServerRequest request)
    {
        var server = request.Server;
        var folder = System.IO.Path.GetFullPath(server.ContentFolder) + System.IO.Path.DirectorySeparatorChar;
        var path = System.IO.Path.GetFullPath(folder + Uri.UnescapeDataString(request.Path[Root.Length..]).TrimStart('/'));
        if (!path.StartsWith(folder, StringComparison.Ordinal) || Find(path) is not { } file) return ServerAnswer.NotFound;
        return file.EndsWith(".json", StringComparison.Ordinal)
            ? ServerAnswer.Text(File.ReadAllText(file).Replace("resources://", $"{server.Address}{Root}/"))
            : new(200, File.ReadAllBytes(file));
    }

    /// <summary>Built-in files are named without their extension.</summary>
    static string? Find(string path)
    {
        if (File.Exists(path)) return path;
        var (folder, name) = (System.IO.Path.GetDirectoryName(path)!, System.IO.Path.GetFileName(path));
        return Directory.Exists(folder) && name != "" ? Directory.EnumerateFiles(folder, name + ".*").Order(StringComparer.Ordinal).FirstOrDefault() : null;
    }
}

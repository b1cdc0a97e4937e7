using System.Security.Cryptography;
using System.Text.RegularExpressions;

namespace Desktop;

/// <summary>Gives out the files of the content folder. Where they name built-in files, those are given out as well.</summary>
sealed partial class FilesEndpoint : IEndpoint
{
    const string Root = "/files";

    public string Path => Root;

    public ServerAnswer Answer(ServerRequest request)
    {
        if (Find(request.Server, Uri.UnescapeDataString(request.Path[Root.Length..])) is not { } file) return ServerAnswer.NotFound;
        return file.EndsWith(".json", StringComparison.Ordinal)
            ? ServerAnswer.Text(BuiltIn().Replace(File.ReadAllText(file), name => UrlOf(request.Server, name.Groups[1].Value) ?? name.Value))
            : new(200, File.ReadAllBytes(file));
    }

    /// <summary>Null when there is no such file. The game keeps files by their address, so a changed file has a new one.</summary>
    public static string? UrlOf(LoopbackServer server, string name)
    {
        if (Find(server, name) is not { } file) return null;
        return $"{server.Address}{Root}/{name}?v={VersionOf(File.ReadAllBytes(file))}";
    }

    public static string VersionOf(ReadOnlySpan<byte> content) => Convert.ToHexStringLower(SHA256.HashData(content))[..8];

    /// <summary>The path of a content file, which may be named without its extension.</summary>
    static string? Find(LoopbackServer server, string name)
    {
        var root = System.IO.Path.GetFullPath(server.ContentFolder) + System.IO.Path.DirectorySeparatorChar;
        var path = System.IO.Path.GetFullPath(root + name.TrimStart('/'));
        if (!path.StartsWith(root, StringComparison.Ordinal)) return null;
        if (File.Exists(path)) return path;
        var folder = System.IO.Path.GetDirectoryName(path)!;
        var wanted = System.IO.Path.GetFileName(path);
        return Directory.Exists(folder) ? Array.Find(Directory.GetFiles(folder), file => System.IO.Path.GetFileNameWithoutExtension(file) == wanted) : null;
    }

    [GeneratedRegex("resources://([^\"]+)")]
    private static partial Regex BuiltIn();
}

using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>Gives out the packed bundles in "server/bundles", each under an address that changes with its content.</summary>
sealed class BundlesEndpoint : IEndpoint
{
    const string Root = "/bundles";
    const string Manifest = ".manifest";

    public string Path => Root;

    public ServerAnswer Answer(ServerRequest request)
    {
        // Only what lies in the folder is given out, so the name in the address never becomes a path.
        var name = Uri.UnescapeDataString(request.Path.Split('/')[^1]);
        return Files(request.Server).FirstOrDefault(file => System.IO.Path.GetFileName(file) == name) is { } found ? new(200, File.ReadAllBytes(found)) : ServerAnswer.NotFound;
    }

    /// <summary>What the game is told of them: the address of each by its name.</summary>
    public static JObject All(LoopbackServer server) => new(Files(server).Where(file => !file.EndsWith(Manifest, StringComparison.Ordinal)).Select(file =>
    {
        var name = System.IO.Path.GetFileName(file);
        return new JProperty(name, new JObject { ["url"] = $"{server.Address}{Root}/{FilesEndpoint.VersionOf(File.ReadAllBytes(file))}/{name}" });
    }));

    static IEnumerable<string> Files(LoopbackServer server)
    {
        var folder = System.IO.Path.Combine(server.ContentFolder, "server", "bundles");
        return Directory.Exists(folder) ? Directory.EnumerateFiles(folder).Order(StringComparer.Ordinal) : [];
    }
}

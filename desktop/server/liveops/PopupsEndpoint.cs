/*
 * Serves a zip archive of the popup folder, and a second small archive that names it along with
 * its hash. Answer packs the folder at the first request and takes the hash from those same bytes,
 * so the two agree. Both archives are made by the Pack that takes a callback.
 */
using System.IO.Compression;
using System.Security.Cryptography;

namespace Desktop;

/// <summary>Packs the folder "server/popups" into a bundle, and tells of it in another.</summary>
sealed class PopupsEndpoint : IEndpoint
{
    const string Root = "/popups";
    const string Name = "popups";

    /// <summary>
    /// Kept for the life of this endpoint, so later changes in the folder do not show.
    /// </summary>
    byte[]? bundle;

    public string Path => Root;

    public static string ManifestUrl(LoopbackServer server) => $"{server.Address}{Root}/manifest";

    public static string BundleUrl(LoopbackServer server) => $"{server.Address}{Root}/bundle";

    public ServerAnswer Answer(ServerRequest request)
    {
        bundle ??= Pack(System.IO.Path.Combine(request.Server.ContentFolder, "server", Name));
        if (!request.Path.EndsWith("/manifest", StringComparison.Ordinal)) return new(200, bundle);
        var hash = Convert.ToHexStringLower(SHA256.HashData(bundle))[..32];
        return new(200, Pack(archive =>
        {
            using var list = new StreamWriter(archive.CreateEntry("records/list.json").Open());
            list.Write($$"""{"type": "BundleList", "bundles": [{"name": "{{Name}}", "hash": "{{hash}}"}]}""");
        }));
    }

    static byte[] Pack(string folder) => Pack(archive =>
    {
        // The order of the entries is part of the bytes, and so of the hash.
        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            // Without its time, so that the same content has the same hash.
            var entry = archive.CreateEntry(System.IO.Path.GetRelativePath(folder, file).Replace('\\', '/'));
            // Must be set before the entry is opened; afterwards the archive refuses it.
            entry.LastWriteTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
            using var to = entry.Open();
            to.Write(File.ReadAllBytes(file));
        }
    });

    static byte[] Pack(Action<ZipArchive> fill)
    {
        var packed = new MemoryStream();
        // Disposing the archive writes its directory of entries, so the bytes may be taken only
        // after that.
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create, leaveOpen: true)) fill(archive);
        return packed.ToArray();
    }
}

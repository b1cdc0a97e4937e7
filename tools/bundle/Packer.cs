/*
 * Turns folders of game content into zip bundles. Pack gathers the entries in memory, converts
 * drawings and JSON through Read, checks that each picture named in pictures.json has an entry,
 * and hands everything to Write; List and Film gather other content for the same Write. Equal
 * bytes rest on sorted entries, a fixed entry time and JSON stripped of its layout. A file of the
 * wrong kind, broken JSON or a missing picture throws InvalidDataException before that bundle is
 * written.
 */
using System.IO.Compression;
using System.IO.Hashing;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Bundles;

/// <summary>Makes bundles. The same content always gives the same bytes, and so the same hash.</summary>
static class Packer
{
    const string PicturesFile = "pictures.json";

    static readonly Dictionary<string, string[]> Extensions = new()
    {
        ["pictures"] = [".svg", ".png", ".jpg", ".webp"],
        ["sounds"] = [".ogg", ".wav"],
        ["texts"] = [".txt", ".json"],
        ["records"] = [".json"],
        ["trees"] = [".json"],
    };

    /// <summary>Answers the line that tells what was made.</summary>
    public static string Pack(string folder, string output)
    {
        // Ordinal order does not depend on the culture or on how the file system lists files. Add
        // throws if two sources give the same entry, such as kite.svg and kite.webp in pictures.
        var files = new SortedDictionary<string, byte[]>(StringComparer.Ordinal);
        var pictures = ReadPictures(folder);
        // An entry without values, such as "kite": {}, only demands that the picture exists, so it
        // is not copied into the bundle.
        var settings = new JObject(pictures.Properties().Where(picture => picture.Value.HasValues));
        if (settings.Count > 0) files[PicturesFile] = Encoding.UTF8.GetBytes(settings.ToString(Formatting.None));
        foreach (var (name, about) in pictures)
        {
            // The path in "svg" is used as written, not joined to the folder, and the result takes
            // the name of the entry.
            if ((string?)about!["svg"] is { } art) files.Add($"pictures/{name}.webp", PicturePainter.Paint(art, about["size"]));
        }

        foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
        {
            var path = Path.GetRelativePath(folder, file).Replace('\\', '/');
            // What the bundle needs of it was added above, and Read would reject it because it
            // lies in no folder of a kind.
            if (path == PicturesFile) continue;
            var (name, content) = Read(file, path, pictures);
            files.Add(name, content);
        }

        // Some are drawn by a tool before. Without them the game would have a bundle that shows nothing.
        var existing = files.Keys.Select(Path.GetFileNameWithoutExtension).ToHashSet();
        if (pictures.Properties().FirstOrDefault(picture => !existing.Contains(picture.Name)) is { } missing)
            throw new InvalidDataException($"{folder}: the picture '{missing.Name}' is missing. If a tool draws it, run that first.");

        // GetFileName answers nothing for a path that ends in a separator, hence the trimming:
        // "art/lake/" gives the bundle "lake".
        return Write(Path.Combine(output, Path.GetFileName(Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)))), files);
    }

    /// <summary>
    /// The bundles must be packed before, since their hashes are taken from the bytes on disk.
    /// </summary>
    public static string List(string[] bundles, string output)
    {
        var list = new JObject
        {
            ["type"] = "BundleList",
            ["bundles"] = new JArray(bundles.Select(bundle => new JObject { ["name"] = Path.GetFileName(bundle), ["hash"] = HashOf(File.ReadAllBytes(bundle)) })),
        };
        return Write(output, new() { ["records/bundles.json"] = Encoding.UTF8.GetBytes(list.ToString(Formatting.None)) });
    }

    /// <summary>All pictures have the size of the first one.</summary>
    public static string Film(string folder, float rate, string output)
    {
        var files = new SortedDictionary<string, byte[]>(StringComparer.Ordinal) { ["film.json"] = Encoding.UTF8.GetBytes(new JObject { ["rate"] = rate }.ToString()) };
        foreach (var file in Directory.EnumerateFiles(folder))
        {
            var name = Path.GetFileName(file);
            // The sound is renamed, so a second one with the same extension replaces the first.
            // Any other file must be a picture: 007.png becomes frames/007.webp.
            if (Path.GetExtension(name) is ".ogg" or ".wav") files["sound" + Path.GetExtension(name)] = File.ReadAllBytes(file);
            else files[$"frames/{Path.ChangeExtension(name, ".webp")}"] = PicturePainter.PaintFrame(file);
        }

        return Write(output, files, hasManifest: false);
    }

    static (string Path, byte[] Content) Read(string file, string path, JObject pictures)
    {
        var extension = Path.GetExtension(path);
        // The path must be exactly a kind and a name, so a file at the top or in a deeper folder
        // is refused, as is an extension that its kind does not list.
        if (path.Split('/') is not [var kind, var name] || !Extensions.TryGetValue(kind, out var known) || !known.Contains(extension))
            throw new InvalidDataException($"{file}: a bundle has {string.Join(", ", Extensions.Select(kind => $"{kind.Key} ({string.Join(' ', kind.Value)})"))}.");
        // pictures/kite.svg becomes pictures/kite.webp, in the size that "kite" has in
        // pictures.json, or in its own size without one.
        if (extension == ".svg") return (Path.ChangeExtension(path, ".webp"), PicturePainter.Paint(file, pictures[Path.GetFileNameWithoutExtension(name)]?["size"]));
        return (path, extension == ".json" ? Checked(file) : File.ReadAllBytes(file));
    }

    static JObject ReadPictures(string folder)
    {
        var file = Path.Combine(folder, PicturesFile);
        return File.Exists(file) ? JObject.Parse(Encoding.UTF8.GetString(Checked(file))) : [];
    }

    /// <summary>Finds a forgotten comma here and not in the game.</summary>
    static byte[] Checked(string file)
    {
        try
        {
            // Writing the parsed JSON without whitespace keeps the hash the same when only the
            // layout of the source changes.
            return Encoding.UTF8.GetBytes(JToken.Parse(File.ReadAllText(file)).ToString(Formatting.None));
        }
        catch (JsonException e)
        {
            throw new InvalidDataException($"{file}: {e.Message}");
        }
    }

    static string Write(string path, SortedDictionary<string, byte[]> files, bool hasManifest = true)
    {
        using var packed = new MemoryStream();
        // The archive writes its directory when it is disposed, so this block must end before the
        // bytes are taken.
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (name, content) in files)
            {
                var entry = archive.CreateEntry(name);
                // Without a fixed time the entry would carry the time of packing, and each run
                // would give another hash. Zip times cannot be earlier than 1980.
                entry.LastWriteTime = new(1980, 1, 1, 0, 0, 0, TimeSpan.Zero);
                using var to = entry.Open();
                to.Write(content);
            }
        }

        var bytes = packed.ToArray();
        // The full path is needed because a bare file name has an empty directory part, which
        // CreateDirectory refuses.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, bytes);
        if (hasManifest) File.WriteAllText(path + ".manifest", ManifestOf(Path.GetFileName(path), bytes, files.Count));
        return $"{path}: {files.Count} files, {bytes.Length} bytes";
    }

    static string ManifestOf(string name, byte[] bytes, int files) => $"""
        Bundle: {name}
        CRC: {Crc32.HashToUInt32(bytes)}
        Bytes: {bytes.Length}
        Files: {files}
        Content:
          Hash: {HashOf(bytes)}

        """;

    /// <summary>
    /// The first 16 of the 32 bytes of SHA-256, as 32 hex digits. List and the manifest both use
    /// it, so their hashes of a bundle agree.
    /// </summary>
    static string HashOf(byte[] bytes) => Convert.ToHexStringLower(SHA256.HashData(bytes).AsSpan(0, 16));
}

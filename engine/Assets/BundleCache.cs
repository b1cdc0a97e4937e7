namespace Engine;

/// <summary>Downloads bundles and keeps them on the disk, by their name and the hash of their content.</summary>
public sealed class BundleCache
{
    const string FileName = "__data";
    const int LongestName = 100;

    readonly string folder;
    readonly IWeb web;
    readonly Jobs jobs;
    readonly DataTypes types;
    readonly List<Bundle> opened = [];
    readonly Dictionary<string, BundleLoad> loading = [];

    internal BundleCache(Files files, IWeb web, Jobs jobs, DataTypes types) =>
        (folder, this.web, this.jobs, this.types) = (Path.Combine(files.CacheFolder, "bundles"), web, jobs, types);

    public IReadOnlyList<Bundle> Opened => opened;

    /// <summary>What all stored bundles take on the disk.</summary>
    public long Bytes
    {
        get
        {
            try
            {
                return Directory.Exists(folder) ? new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length) : 0;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return 0;
            }
        }
    }

    /// <summary>
    /// Answers from the disk when this name and hash are stored, and joins a download that is on its way. A CRC of 0 is
    /// not checked.
    /// </summary>
    public BundleLoad Download(string url, string name, string hash, uint crc = 0, double timeout = 60)
    {
        if (PathOf(name, hash) is not { } path) return new($"'{name}' with the hash '{hash}' names no file.");
        if (File.Exists(path)) return new(null, _ => { }, () => Open(path, crc), jobs);
        foreach (var (other, ended) in loading)
        {
            if (ended.Answer.IsCompleted) loading.Remove(other);
        }

        if (loading.TryGetValue(path, out var load)) return load;
        return loading[path] = new(Ask(url, timeout), bytes => Store(bytes, path, crc), () => Open(path, crc), jobs);
    }

    /// <summary>Loads a bundle without storing it.</summary>
    public BundleLoad Fetch(string url, double timeout = 60)
    {
        PackedFile? file = null;
        return new(Ask(url, timeout), bytes => file = new(new MemoryStream(bytes)), () => Opening(url.Split('/')[^1], file!), jobs);
    }

    public bool Has(string name, string hash) => PathOf(name, hash) is { } path && File.Exists(path);

    /// <summary>Of all stored versions of a name.</summary>
    public IReadOnlyList<string> Hashes(string name) => [.. Versions(name).Where(hash => Has(name, hash))];

    /// <summary>Deletes the stored versions of a name, or all but one. False when one of them stays.</summary>
    public bool Clear(string name, string? exceptHash = null) =>
        Versions(name).Where(hash => hash != exceptHash).Aggregate(true, (all, hash) => Delete(Path.Combine(folder, name, hash)) && all);

    /// <summary>Null when name or hash could lead elsewhere.</summary>
    public string? PathOf(string name, string hash) => IsPlain(name) && IsPlain(hash) ? Path.Combine(folder, name, hash, FileName) : null;

    /// <summary>Null, and a line in the log, for what is no sound bundle. A damaged one leaves the cache, so that it is downloaded again.</summary>
    public Bundle? Open(string path, uint crc = 0)
    {
        var name = Path.GetFileName(path) == FileName ? Path.GetFileName(Path.GetDirectoryName(Path.GetDirectoryName(path)))! : Path.GetFileNameWithoutExtension(path);
        try
        {
            return Opening(name, PackedFile.Open(path, crc));
        }
        catch (Exception e)
        {
            Log.Error($"The bundle '{name}' cannot be opened: {e.Message}");
            var isDamaged = e is EndOfStreamException or not (IOException or UnauthorizedAccessException);
            if (isDamaged && path.StartsWith(folder, StringComparison.Ordinal)) Delete(Path.GetDirectoryName(path)!);
            return null;
        }
    }

    WebCall Ask(string url, double timeout) => web.Send(new("GET", url) { Timeout = timeout });

    Bundle Opening(string name, PackedFile file)
    {
        var bundle = new Bundle(name, file, types, closed => opened.Remove(closed));
        opened.Add(bundle);
        return bundle;
    }

    /// <summary>Also those of which a killed program left only a part.</summary>
    string[] Versions(string name) =>
        IsPlain(name) && Directory.Exists(Path.Combine(folder, name)) ? [.. Directory.GetDirectories(Path.Combine(folder, name)).Select(path => Path.GetFileName(path))] : [];

    static bool Delete(string version)
    {
        try
        {
            Directory.Delete(version, recursive: true);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A stored bundle cannot be deleted now: {e.Message}");
            return false;
        }
    }

    static void Store(byte[] bytes, string path, uint crc)
    {
        _ = new PackedFile(new MemoryStream(bytes), crc);
        WholeFile.Write(path, bytes);
    }

    /// <summary>Names come from servers: only what is a file name on every system, and nothing hidden, becomes one.</summary>
    static bool IsPlain(string name) =>
        name.Length is > 0 and <= LongestName && name[0] != '.' && name[^1] != '.' && name.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or '_' or '.');
}

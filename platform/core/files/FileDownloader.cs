/*
 * Turns a web address into a file on disk and fetches it when no copy is there. DownloadSprite
 * rests on DownloadTexture, which decodes what DownloadFile delivers: a file from disk, the task
 * of a running download or a new Download. LocalFilenameForUrl names the place for both the cache
 * check and the write. Two dictionaries keep tasks by address and a counter limits the transfers;
 * they have no locks, so calls belong on one thread, while unpacking and writing go to
 * BackgroundWork.
 */
using System.IO.Compression;
using System.Numerics;
using System.Security.Cryptography;
using System.Text;
using Engine;
using Halvark.Logging;

namespace Halvark;

public sealed class FileDownloader : IFileDownloader
{
    const string ResourcePrefix = "resources://";
    const double Timeout = 100;
    /// <summary>
    /// 100 &lt;&lt; 20 is 104,857,600 bytes. An unpacked file is held whole in memory, and gzip
    /// data can grow to many times its size.
    /// </summary>
    const int MostInflatedBytes = 100 << 20;

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "FD");
    readonly Dictionary<string, Task<string?>> downloads = [];
    readonly Dictionary<string, Task<Texture?>> textures = [];
    FileDownloaderSettings? settings;
    int transfers;

    public static FileDownloader Instance => App.Share<FileDownloader>();

    public string DownloadPath { get; } = Path.Combine(App.Current.Files.DataFolder, "FileDownloader");

    /// <summary>
    /// Waiting downloads read this anew each frame, so a raised limit helps them at once; at 0 none
    /// would start.
    /// </summary>
    public int MaxConcurrentDownloads { get; set; } = 3;

    FileDownloaderSettings Settings =>
        settings ??= JSON.DeserializeFromResources<FileDownloaderSettings>("FileDownloader", optional: true) ?? new();

    /// <summary>Where the file of an address lies or would lie.</summary>
    public string LocalFilenameForUrl(string url)
    {
        if (BuiltInFile(Settings.Predownloaded.GetValueOrDefault(url, url)) is { } builtIn) return builtIn;
        var hashPath = Path.Combine(DownloadPath, Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(url))));
        // The hash covers the whole address, the extension comes from its path: addresses ending
        // in "x.png?v=1" and "x.png?v=2" get two files, both with ".png".
        var path = Path.HasExtension(url) ? Path.ChangeExtension(hashPath, Path.GetExtension(PathPart(url))) : hashPath;
        // Files under older names are moved before the path is returned, so that the callers'
        // existence checks find them. The first one found wins, as Migrate leaves an existing
        // target alone.
        Migrate(LegacyPath(url), path);
        Migrate(hashPath, path);
        return path;
    }

    public bool FileAlreadyDownloaded(string? url) => !string.IsNullOrEmpty(url) && File.Exists(LocalFilenameForUrl(url));

    public Task<string?> DownloadFile(string url, Action<float>? progressCallback = null)
    {
        logger.Info?.Log($"Downloading \"{url}\"");
        if (url.StartsWith('/')) return Task.FromResult(LocalPath(url));

        var path = LocalFilenameForUrl(url);
        logger.Verbose?.Log($"File \"{url}\" cached path is \"{path}\"");
        if (File.Exists(path))
        {
            logger.Info?.Log($"File \"{url}\" is cached");
            return Task.FromResult<string?>(path);
        }

        logger.Info?.Log($"File \"{url}\" is not cached");
        if (downloads.TryGetValue(url, out var running) && !running.IsCompleted)
        {
            logger.Info?.Log($"File \"{url}\" is already being downloaded");
            return running;
        }

        // A finished task is replaced here, so a failed download is tried again on the next call.
        return downloads[url] = Download(url, path, progressCallback);
    }

    public Task<Texture?> DownloadTexture(string? url, Action<float>? progressCallback = null)
    {
        if (string.IsNullOrWhiteSpace(url)) return Task.FromResult<Texture?>(null);
        // Result would block on an unfinished task, so IsCompleted is checked first. A task that
        // ended with null is not usable and is replaced by a new load.
        var isUsable = textures.TryGetValue(url, out var shared) && shared is { IsCompleted: false } or { Result: not null };
        return isUsable ? shared! : textures[url] = LoadTexture(url, progressCallback);
    }

    public async Task<Sprite?> DownloadSprite(string? url, Action<float>? progressCallback = null) =>
        await DownloadTexture(url, progressCallback) is { } texture ? Sprite.From(texture, Vector2.Zero) : null;

    public bool RemoveFromCache(string? url) => !string.IsNullOrWhiteSpace(url) && textures.Remove(url);

    async Task<string?> Download(string url, string path, Action<float>? progress)
    {
        // Always one: no frame comes once the program ends, and nothing new begins then.
        do await Wait.NextFrame();
        while (transfers >= MaxConcurrentDownloads);
        // No await lies between the check and this line, so downloads resumed one after the other
        // cannot both take the last place.
        transfers++;
        try
        {
            logger.Info?.Log($"Starting download \"{url}\"");
            var start = App.Current.Clock.Time;
            var call = App.Current.Web.Send(new("GET", url) { Timeout = Timeout });
            if (progress != null) Report(call, progress).Forget();
            var answer = await call.Answer;
            var seconds = App.Current.Clock.Time - start;
            if (answer.Result != WebResult.Success)
            {
                logger.Info?.Log($"Download failed \"{url}\" with response code {answer.Status} in {seconds:0.000} seconds");
                return null;
            }

            logger.Info?.Log($"Downloaded \"{url}\" {answer.Bytes.Length} bytes in {seconds:0.000} seconds");
            var files = App.Current.Files;
            // Unpacking comes before writing, so a broken archive throws here and leaves no new
            // file. The path is returned once the write has ended.
            await App.Current.Background.Do(() => files.Write(path, PathPart(url).EndsWith(".gz", StringComparison.Ordinal) ? Inflate(answer.Bytes) : answer.Bytes));
            return path;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return null;
        }
        finally
        {
            // Gives the place back after success, failure and exception alike. Otherwise three
            // failures would use up the default limit of 3, and later downloads would wait
            // forever.
            transfers--;
        }
    }

    /// <summary>
    /// Failures end as null, not as a faulted task: DownloadTexture reads Result, which would
    /// throw.
    /// </summary>
    async Task<Texture?> LoadTexture(string url, Action<float>? progress)
    {
        try
        {
            if (await DownloadFile(url, progress) is not { Length: > 0 } path) return null;
            var texture = App.Current.Files.Read(path, File.ReadAllBytes) is { } bytes ? Texture.Decode(bytes) : null;
            // A damaged download is fetched anew the next time.
            if (texture == null && path.StartsWith(DownloadPath + Path.DirectorySeparatorChar, StringComparison.Ordinal)) File.Delete(path);
            return texture;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return null;
        }
    }

    /// <summary>Addresses come from outside, so a path may name only what the game itself has stored.</summary>
    string? LocalPath(string url)
    {
        var path = App.Current.Files.Inside(App.Current.Files.DataFolder, url);
        logger.Info?.Log($"File \"{url}\" is {(path == null ? "outside of the data folder" : "already a local path")}");
        return path;
    }

    /// <summary>It is read where it lies, so that the game has its levels on a full disk too.</summary>
    static string? BuiltInFile(string address) =>
        address.StartsWith(ResourcePrefix, StringComparison.Ordinal) ? App.Current.Content.File(address[ResourcePrefix.Length..]) : null;

    /// <summary>Earlier versions named the files after the whole address.</summary>
    string LegacyPath(string url) => Path.Combine(DownloadPath, string.Join('_', url.Split('.', ':', '?', '/')) + Path.GetExtension(url));

    void Migrate(string from, string to)
    {
        // Both names are equal when the address has no extension; then there is nothing to move.
        if (from == to || File.Exists(to) || !File.Exists(from)) return;
        try
        {
            File.Move(from, to);
            logger.Info?.Log($"File migrated \nfrom: {from} \nto: {to}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            logger.Warning?.Log($"File not migrated \nfrom: {from} \nto: {to}: {e.Message}");
        }
    }

    static async Task Report(WebCall call, Action<float> progress)
    {
        while (!call.IsDone)
        {
            progress(call.Progress);
            await Wait.Seconds(0.1);
        }

        // The loop may end without having seen the last value, so it is reported once more.
        progress(call.Progress);
    }

    /// <summary>The address without its query.</summary>
    static string PathPart(string url) => Uri.TryCreate(url, UriKind.Absolute, out var uri) ? uri.AbsolutePath : url;

    static byte[] Inflate(byte[] packed)
    {
        using var from = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
        var inflated = new MemoryStream();
        var part = new byte[64 * 1024];
        while (from.Read(part) is > 0 and var count)
        {
            // Checked before the write, so the buffer never holds more than the limit; exactly the
            // limit still passes.
            if (inflated.Length + count > MostInflatedBytes) throw new InvalidDataException($"The file unpacks to more than {MostInflatedBytes} bytes.");
            inflated.Write(part, 0, count);
        }

        return inflated.ToArray();
    }
}

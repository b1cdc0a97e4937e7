using Engine;

namespace Halvark;

/// <summary>Turns addresses into local files. What was fetched once is served from disk.</summary>
public interface IFileDownloader
{
    /// <summary>The folder of all downloaded files.</summary>
    string DownloadPath { get; }

    string LocalFilenameForUrl(string url);

    bool FileAlreadyDownloaded(string? url);

    /// <summary>The path of the file, or null when it could not be had.</summary>
    Task<string?> DownloadFile(string url, Action<float>? progressCallback = null);

    /// <summary>One texture for all who ask for the address, or null.</summary>
    Task<Texture?> DownloadTexture(string? url, Action<float>? progressCallback = null);

    Task<Sprite?> DownloadSprite(string? url, Action<float>? progressCallback = null);

    /// <summary>Forgets the texture of an address; the file stays.</summary>
    bool RemoveFromCache(string? url);
}

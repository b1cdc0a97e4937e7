using Engine;

namespace Halvark;

public static class FileDownloaderExtensions
{
    /// <summary>
    /// The document at an address, or nothing. One that is of no use is not kept: a login page may have come in its place.
    /// </summary>
    public static async Task<T?> DownloadDocument<T>(this IFileDownloader fileDownloader, string url, Predicate<T>? isUsable = null)
    {
        var wasCached = fileDownloader.FileAlreadyDownloaded(url);
        if (await fileDownloader.DownloadFile(url) is not { } path) return default;
        if (fileDownloader.ReadDocument(path, isUsable) is { } document) return document;

        // It may have been good when it came.
        return wasCached && !File.Exists(path) ? await fileDownloader.DownloadDocument(url, isUsable) : default;
    }

    /// <summary>The same for a file that is there already, or not.</summary>
    public static T? ReadDocument<T>(this IFileDownloader fileDownloader, string filePath, Predicate<T>? isUsable = null)
    {
        if (!File.Exists(filePath)) return default;
        if (JSON.DeserializeFromFile<T>(filePath) is { } document && isUsable?.Invoke(document) != false) return document;
        fileDownloader.Discard(filePath, typeof(T).Name);
        return default;
    }

    /// <summary>Removes a download that is not what it should be, so that it is fetched anew. Other files stay.</summary>
    public static void Discard(this IFileDownloader fileDownloader, string filePath, string expected)
    {
        if (App.Current.Files.Inside(fileDownloader.DownloadPath, filePath) == null) return;
        Log.Info($"File {filePath} is not a valid {expected}. File will be deleted.");
        try
        {
            File.Delete(filePath);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }
}

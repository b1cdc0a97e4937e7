using Engine;

namespace Halvark;

public static class FileDownloaderExtensions
{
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

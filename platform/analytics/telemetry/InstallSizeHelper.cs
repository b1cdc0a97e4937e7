using Engine;

namespace Halvark;

/// <summary>How much of the disk the game takes, in kilobytes.</summary>
static class InstallSizeHelper
{
    /// <summary>Links may lead out of the game's folders.</summary>
    internal static readonly EnumerationOptions All = new()
    {
        RecurseSubdirectories = true,
        IgnoreInaccessible = true,
        AttributesToSkip = FileAttributes.ReparsePoint,
    };

    static readonly EnumerationOptions Beside = new() { IgnoreInaccessible = true, AttributesToSkip = FileAttributes.ReparsePoint };

    /// <summary>The content and the files beside the program. Other folders there may be anyone's.</summary>
    public static Task<long> GetInstallSizeKb()
    {
        var content = App.Current.Content.Folder;
        return App.Current.Background.Do(() => (Size(content, All) + Size(AppContext.BaseDirectory, Beside)) >> 10);
    }

    /// <summary>All that the game has saved and downloaded, with its caches.</summary>
    public static Task<long> GetDownloadedContentSizeKb()
    {
        var files = App.Current.Files;
        return App.Current.Background.Do(() => (Size(files.DataFolder, All) + Size(files.CacheFolder, All)) >> 10);
    }

    internal static long Size(string folder, EnumerationOptions which) =>
        Directory.Exists(folder) ? new DirectoryInfo(folder).EnumerateFiles("*", which).Sum(Length) : 0;

    /// <summary>A file may vanish meanwhile.</summary>
    static long Length(FileInfo file)
    {
        try
        {
            return file.Length;
        }
        catch (IOException)
        {
            return 0;
        }
    }
}

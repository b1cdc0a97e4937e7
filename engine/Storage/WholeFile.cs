namespace Engine;

/// <summary>Files that are never seen half written, and that only their owner can read.</summary>
static class WholeFile
{
    /// <summary>Raised with the path before and after each step that changes the disk, so that tests see what a kill leaves.</summary>
    internal static event Action<string>? Stepped;

    /// <param name="path">The file to write.</param>
    /// <param name="bytes">All that it holds from now on.</param>
    /// <param name="previous">Where the file is kept that was there before.</param>
    /// <param name="isLasting">Whether it must outlast a power cut too, for which a slow disk needs its time.</param>
    public static void Write(string path, ReadOnlySpan<byte> bytes, string? previous = null, bool isLasting = true)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var fresh = path + ".new";
        Stepped?.Invoke(path);
        try
        {
            using (var file = new FileStream(fresh, OwnerOnly()))
            {
                file.Write(bytes);
                // Otherwise the name may reach the disk before the content does.
                if (isLasting) file.Flush(flushToDisk: true);
            }

            if (previous != null && File.Exists(path)) Replace(previous, path);
            Stepped?.Invoke(path);
            Replace(path, fresh);
            Stepped?.Invoke(path);
        }
        catch
        {
            File.Delete(fresh);     // on a full disk it would only take more space
            throw;
        }
    }

    /// <summary>Null when there is no file.</summary>
    public static T? Read<T>(string path, Func<string, T> read) where T : class => Patiently(() => File.Exists(path) ? read(path) : null);

    static void Replace(string path, string with) => Patiently(() =>
    {
        File.Move(with, path, overwrite: true);
        return path;
    });

    /// <summary>Another program may hold a file for a moment, as to look for viruses.</summary>
    static T Patiently<T>(Func<T> use)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return use();
            }
            catch (Exception e) when (attempt < 6 && e is (IOException or UnauthorizedAccessException))
            {
                // Uneven, so as not to meet again and again a program that comes at a steady pace.
                Thread.Sleep(30 * attempt);
            }
        }
    }

    static FileStreamOptions OwnerOnly()
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return options;
    }
}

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

            if (previous != null && File.Exists(path)) File.Move(path, previous, overwrite: true);
            Stepped?.Invoke(path);
            File.Move(fresh, path, overwrite: true);
            Stepped?.Invoke(path);
        }
        catch
        {
            File.Delete(fresh);     // on a full disk it would only take more space
            throw;
        }
    }

    /// <summary>Null when there is no file. One that another program holds for a moment, as to look for viruses, is waited for.</summary>
    public static string? Read(string path)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return File.Exists(path) ? File.ReadAllText(path) : null;
            }
            catch (Exception e) when (attempt < 5 && e is (IOException or UnauthorizedAccessException))
            {
                Thread.Sleep(100);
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

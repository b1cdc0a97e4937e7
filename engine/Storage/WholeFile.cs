namespace Engine;

/// <summary>Files that are never seen half written, and that only their owner can read.</summary>
static class WholeFile
{
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var fresh = path + ".new";
        try
        {
            using (var file = new FileStream(fresh, OwnerOnly())) file.Write(bytes);
            File.Move(fresh, path, overwrite: true);
        }
        catch
        {
            File.Delete(fresh);     // on a full disk it would only take more space
            throw;
        }
    }

    static FileStreamOptions OwnerOnly()
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return options;
    }
}

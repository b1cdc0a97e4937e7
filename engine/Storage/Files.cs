using System.Text;

namespace Engine;

/// <summary>Where the program keeps its files. They are listed with System.IO.</summary>
public sealed class Files
{
    readonly Turns turns;

    internal Files(string dataFolder, string cacheFolder, Jobs jobs)
    {
        (DataFolder, CacheFolder, turns) = (dataFolder, cacheFolder, new(jobs));
        try
        {
            Directory.CreateDirectory(dataFolder);
            Directory.CreateDirectory(cacheFolder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Nothing can be saved: {e.Message}");
        }
    }

    public string DataFolder { get; }

    public string CacheFolder { get; }

    /// <summary>Free space for the data folder, or null when it is unknown.</summary>
    public long? FreeMegabytes
    {
        get
        {
            try
            {
                return new DriveInfo(DataFolder).AvailableFreeSpace >> 20;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
            {
                return null;
            }
        }
    }

    /// <summary>
    /// Changes files beside the frames, since a slow disk needs longer than a frame for each. One change comes after the
    /// other: whenever the program is killed, none is there without those before it.
    /// </summary>
    public Task InTurn(Action change) => turns.Do(change);

    internal Task<T> InTurn<T>(Func<T> change) => turns.Do(change);

    internal bool IsLast(Task change) => turns.IsLast(change);

    /// <summary>The text of a file, or null when there is none.</summary>
    public string? Read(string path) => Read(path, File.ReadAllText);

    /// <summary>What this makes of a file, or null when there is none. One that another program holds for a moment is waited for.</summary>
    public T? Read<T>(string path, Func<string, T> read) where T : class => WholeFile.Read(path, read);

    /// <summary>Writes beside the file, then renames over it: after a crash the old or the new text is there.</summary>
    /// <param name="path">The file to write.</param>
    /// <param name="text">All that it holds from now on.</param>
    /// <param name="previous">Where the old one is kept. It alone may be there after a crash.</param>
    /// <param name="isLasting">False for what can be had again: the disk takes its time with it, and has neither text after a power cut in between.</param>
    public void Write(string path, string text, string? previous = null, bool isLasting = true) => WholeFile.Write(path, Encoding.UTF8.GetBytes(text), previous, isLasting);

    public void Write(string path, ReadOnlySpan<byte> bytes, bool isLasting = true) => WholeFile.Write(path, bytes, isLasting: isLasting);

    /// <summary>Opens a file to go on writing it. Only its owner can read it from then on, also when it is an older one.</summary>
    public static FileStream Open(string path, FileMode mode, int bufferSize = 4096)
    {
        const UnixFileMode ownerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        var options = new FileStreamOptions
        {
            Mode = mode,
            Access = mode == FileMode.Append ? FileAccess.Write : FileAccess.ReadWrite,
            Share = FileShare.ReadWrite | FileShare.Delete,
            BufferSize = bufferSize,
        };
        if (OperatingSystem.IsWindows()) return new(path, options);
        if (mode != FileMode.Open) options.UnixCreateMode = ownerOnly;
        var file = new FileStream(path, options);
        File.SetUnixFileMode(file.SafeFileHandle, ownerOnly);
        return file;
    }

    /// <summary>The path of a name that came from outside, or null when it would leave the folder.</summary>
    public string? Inside(string folder, string name)
    {
        if (name.Contains('\0')) return null;
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var path = Path.GetFullPath(Path.Combine(root, name));
        return path.Length > root.Length && path.StartsWith(root, StringComparison.Ordinal) ? path : null;
    }
}

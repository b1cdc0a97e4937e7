using System.Globalization;
using Engine;

namespace Tiles;

/// <summary>Fills the disk with empty files, to try the game without any space, and removes them again.</summary>
public sealed class DiskSpaceFiller
{
    const string DataPathFolder = "storageFillFiles";
    const string FileNamePrefix = "file_";
    const string FileNameSuffix = ".data";
    const int BufferSize = 128;

    /// <summary>One write of it for each frame is as fast as a disk.</summary>
    const int LargeBufferSizeMb = 16;

    bool isFillerRunning;

    /// <summary>Null when it is unknown.</summary>
    public Func<long?> FreeMegabytes { get; init; } = () => App.Current.Files.FreeMegabytes;

    public int FileChunkSizeMb { get; init; } = 512;

    static string Folder => Path.Combine(App.Current.Files.DataFolder, DataPathFolder);

    public void FillDiskSpace() => FillDiskSpaceAsynchronously().Forget();

    public void FreeFilledSpace()
    {
        if (isFillerRunning) return;
        if (!Directory.Exists(Folder))
        {
            Tell($"Folder of path {Folder} does not exist");
            return;
        }

        Tell($"Deleting folder {Folder} with all its contents");
        Directory.Delete(Folder, recursive: true);
        Tell("Disk space restored");
    }

    public async Task FillDiskSpaceAsynchronously()
    {
        if (isFillerRunning) return;
        isFillerRunning = true;
        try
        {
            Directory.CreateDirectory(Folder);
            Tell($"TARGET FOLDER: '{Folder}'");
            var fileCount = GetMaxFileCount(Folder) + 1;
            for (var chunks = GetFreeSpace() / FileChunkSizeMb; chunks > 0; chunks--) await Write(fileCount++, FileChunkSizeMb);

            // What the chunks have left, which others may have used or freed meanwhile.
            var rest = GetFreeSpace();
            if (rest < 1) await FillFullSpace(fileCount);
            else await Write(fileCount, rest);
            Tell("Writing completed.");
        }
        catch (Exception e)
        {
            Log.Error($"[DISK SPACE FILLER] Exception! {e.Message}");
        }
        finally
        {
            isFillerRunning = false;
        }
    }

    /// <summary>The files of earlier fills keep their numbers.</summary>
    static int GetMaxFileCount(string path) => Directory.EnumerateFiles(path, $"{FileNamePrefix}*{FileNameSuffix}")
        .Select(file => Path.GetFileName(file)[FileNamePrefix.Length..^FileNameSuffix.Length])
        .Max(number => int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out var count) ? count : (int?)0) ?? 0;

    static FileStream Create(int number) => new(Path.Combine(Folder, $"{FileNamePrefix}{number}{FileNameSuffix}"), FileMode.Create);

    static void Tell(string text) => Log.Info($"[DISK SPACE FILLER] {text}");

    /// <summary>In whole megabytes. An unknown number must not pass for a full disk.</summary>
    long GetFreeSpace()
    {
        var free = FreeMegabytes() ?? throw new IOException("The system does not tell the free space.");
        Tell($"Free space: {free} Mb free");
        return free;
    }

    async Task Write(int number, long megabytes)
    {
        await using (var file = Create(number))
        {
            var buffer = new byte[LargeBufferSizeMb << 20];
            for (var left = megabytes; left > 0; left -= LargeBufferSizeMb)
                await file.WriteAsync(buffer.AsMemory(0, (int)Math.Min(left, LargeBufferSizeMb) << 20));
        }

        Tell($"Saved to {FileNamePrefix}{number}{FileNameSuffix}");
    }

    /// <summary>Until the disk takes no more.</summary>
    static async Task FillFullSpace(int number)
    {
        try
        {
            await using var file = Create(number);
            var buffer = new byte[BufferSize];
            while (true) await file.WriteAsync(buffer);
        }
        catch (IOException e)
        {
            Log.Error($"[DISK SPACE FILLER]: {e.Message}");
        }
    }
}

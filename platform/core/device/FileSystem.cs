/*
 * Asks the drive of the engine's data folder for its sizes at each call, and can turn a size into
 * text with two decimals.
 */
using System.Globalization;
using Engine;

namespace Halvark;

/// <summary>The disk that holds the game's data, in bytes; 0 when the system does not tell.</summary>
public static class FileSystem
{
    static readonly string[] LargerUnits = ["Kb", "Mb", "Gb"];

    public static long GetTotalDiskSpace() => Read(disk => disk.TotalSize);

    public static long GetFreeDiskSpace() => Read(disk => disk.AvailableFreeSpace);

    public static string GetTotalDiskSpacePretty() => Pretty(GetTotalDiskSpace());

    public static string GetFreeDiskSpacePretty() => Pretty(GetFreeDiskSpace());

    /// <summary>
    /// Divides by 1024 until the value is below it or the units run out: 1536 gives "1.50 Kb", and
    /// 2048 Gb stay "2048.00 Gb".
    /// </summary>
    public static string Pretty(long size)
    {
        var (value, unit) = ((double)size, "b");
        foreach (var larger in LargerUnits)
        {
            if (value < 1024) break;
            (value, unit) = (value / 1024, larger);
        }

        return $"{value.ToString("0.00", CultureInfo.InvariantCulture)} {unit}";
    }

    static long Read(Func<DriveInfo, long> size)
    {
        try
        {
            // Both making the DriveInfo and reading its size can throw, so both happen inside the
            // try.
            return size(new(App.Current.Files.DataFolder));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return 0;
        }
    }
}

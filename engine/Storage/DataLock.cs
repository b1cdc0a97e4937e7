using System.Diagnostics;

namespace Engine;

/// <summary>Keeps a second copy of the program from saving over the first one's progress. The system lets go of it however the program ends.</summary>
static class DataLock
{
    /// <summary>Null where nothing can be locked, as in a folder that is read-only: then nothing is saved either.</summary>
    /// <param name="folder">Holds the progress.</param>
    /// <param name="patience">A program that ends has no window any more while a slow disk takes the last changes. Whoever opens it again then only has to wait.</param>
    public static IDisposable? Take(string folder, TimeSpan patience = default)
    {
        var start = Stopwatch.GetTimestamp();
        while (true)
        {
            try
            {
                Directory.CreateDirectory(folder);
                return new FileStream(Path.Combine(folder, "lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException e) when (IsTaken(e))
            {
                if (Stopwatch.GetElapsedTime(start) >= patience) throw new StartFailure("The game is already running.");
                Thread.Sleep(50);
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return null;
            }
        }
    }

    /// <summary>EAGAIN of Linux and macOS, and the sharing violation of Windows.</summary>
    static bool IsTaken(IOException e) => (e.HResult & 0xFFFF) == (OperatingSystem.IsWindows() ? 32 : OperatingSystem.IsMacOS() ? 35 : 11);
}

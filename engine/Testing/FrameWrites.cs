using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// A slow disk for the application of this thread: whatever is written beside the frames takes some of them. Notes the files
/// that a frame would have waited for.
/// </summary>
public sealed class FrameWrites : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    readonly int thread = Environment.CurrentManagedThreadId;
    readonly string folder = Path.GetDirectoryName(App.Current.Files.DataFolder)!;
    readonly FrameClock clock = Ambient.Get<FrameClock>();
    readonly ConcurrentDictionary<string, bool> names = [];
    volatile bool isOver;

    public FrameWrites() => WholeFile.Stepped += Note;

    public IReadOnlyCollection<string> Names => [.. names.Keys];

    public void Dispose()
    {
        WholeFile.Stepped -= Note;
        isOver = true;
    }

    void Note(string path)
    {
        if (!path.StartsWith(folder, StringComparison.Ordinal) || isOver || !names.IsEmpty) return;
        if (Environment.CurrentManagedThreadId == thread || !FramesGoOn()) names[Path.GetFileName(path)] = true;
    }

    bool FramesGoOn()
    {
        var frame = clock.Frame;
        return SpinWait.SpinUntil(() => isOver || clock.Frame > frame + 1, Patience);
    }
}

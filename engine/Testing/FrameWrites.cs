namespace Engine;

/// <summary>Notes the files that this thread writes: the frames of a test would wait for a slow disk then.</summary>
public sealed class FrameWrites : IDisposable
{
    readonly int thread = Environment.CurrentManagedThreadId;
    readonly HashSet<string> names = [];

    public FrameWrites() => WholeFile.Stepped += Note;

    public IReadOnlyCollection<string> Names => names;

    public void Dispose() => WholeFile.Stepped -= Note;

    void Note(string path)
    {
        if (Environment.CurrentManagedThreadId == thread) names.Add(Path.GetFileName(path));
    }
}

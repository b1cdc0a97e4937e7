namespace Engine;

public sealed class State<T>(string name) where T : class
{
    public string Name => name;

    public Clip<T>? Clip { get; init; }

    /// <summary>The state that follows at the end of the clip.</summary>
    public string? Next { get; init; }

    /// <summary>A float parameter that is the clip's time in seconds.</summary>
    public string? TimeFrom { get; init; }

    public Func<StateWatcher>? Watcher { get; init; }
}

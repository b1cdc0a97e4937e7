namespace Engine;

/// <summary>One state of a graph, with the clip that plays in it.</summary>
public abstract class State(string name)
{
    public string Name => name;

    /// <summary>The state that follows at the end of the clip.</summary>
    public string? Next { get; init; }

    /// <summary>A float parameter that is the clip's time in seconds.</summary>
    public string? TimeFrom { get; init; }

    public Func<StateWatcher>? Watcher { get; init; }

    internal int Hash { get; } = NameHash.Of(name);

    internal abstract Clip? Plays { get; }
}

namespace Engine;

/// <summary>A way to a state. Everything that is set must hold.</summary>
public sealed record Transition(string To)
{
    /// <summary>Null: from any state.</summary>
    public string? From { get; init; }

    /// <summary>A trigger, used up by the transition.</summary>
    public string? On { get; init; }

    public Func<Animator, bool>? If { get; init; }

    public bool AtEnd { get; init; }
}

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

    internal int ToHash { get; } = NameHash.Of(To);

    internal int FromHash => field != 0 || From == null ? field : field = NameHash.Of(From);

    internal int OnHash => field != 0 || On == null ? field : field = NameHash.Of(On);
}

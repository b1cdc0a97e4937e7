namespace Engine;

/// <summary>The states of an animator and the ways between them.</summary>
public abstract class StateGraph
{
    public IReadOnlyList<Transition> Transitions { get; init; } = [];

    internal abstract IReadOnlyList<State> All { get; }

    internal abstract StateGraph? SecondLayer { get; }
}

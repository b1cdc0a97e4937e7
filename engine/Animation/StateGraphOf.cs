/*
 * Keeps the states typed for whoever builds the graph and hands them on untyped through All and
 * SecondLayer.
 */
namespace Engine;

public sealed class StateGraph<T> : StateGraph where T : class
{
    /// <summary>The first is the start state.</summary>
    public IReadOnlyList<State<T>> States { get; init; } = [];

    public StateGraph<T>? Layer1 { get; init; }

    internal override IReadOnlyList<State> All => States;

    internal override StateGraph? SecondLayer => Layer1;
}

/*
 * Ties a state to a clip for T; without one, Plays is null.
 */
namespace Engine;

public sealed class State<T>(string name) : State(name) where T : class
{
    public Clip<T>? Clip { get; init; }

    internal override Clip? Plays => Clip;
}

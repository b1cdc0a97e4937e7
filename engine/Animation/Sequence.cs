namespace Engine;

public sealed class Sequence : Tween
{
    /// <summary>Starts after all earlier steps.</summary>
    public Sequence Then(Tween tween) => throw new NotImplementedException();

    /// <summary>Starts together with the step added just before it.</summary>
    public Sequence With(Tween tween) => throw new NotImplementedException();

    public Sequence Pause(float seconds) => throw new NotImplementedException();

    public Sequence Call(Action act) => throw new NotImplementedException();
}

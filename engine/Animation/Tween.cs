using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A value on its way to another. It starts by itself in the next frame step, or with its sequence.</summary>
public class Tween
{
    internal Tween() { }

    public bool IsRunning => throw new NotImplementedException();

    public Task Ended => throw new NotImplementedException();

    /// <summary>T is float, int, a vector, Quaternion or Color.</summary>
    public static Tween To<T>(object owner, Func<T> get, Action<T> set, T end, float seconds) => throw new NotImplementedException();

    public static void KillAll(object? owner = null, bool finish = false) => throw new NotImplementedException();

    public Tween Ease(Easing ease) => throw new NotImplementedException();

    public Tween Delay(float seconds) => throw new NotImplementedException();

    /// <summary>Steps after the animators, so that it wins over their clips.</summary>
    public Tween Late() => throw new NotImplementedException();

    public Tween OnStep(Action act) => throw new NotImplementedException();

    public Tween OnEnd(Action act) => throw new NotImplementedException();

    /// <summary>Leaves the value where it is, or jumps to the end and runs the end actions.</summary>
    public void Kill(bool finish = false) => throw new NotImplementedException();

    public TaskAwaiter GetAwaiter() => Ended.GetAwaiter();
}

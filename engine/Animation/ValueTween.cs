/*
 * Moves a value from what get returns at the beginning to the given end, through Easing and Blend.
 */
namespace Engine;

sealed class ValueTween<T>(object owner, Func<T> get, Action<T> set, T end, float seconds) : Tween(owner)
{
    T start = default!;
    float time;

    private protected override void Begin() => start = get();

    private protected override bool Play(ref float left)
    {
        var part = MathF.Min(left, seconds - time);
        time += part;
        left -= part;
        // Zero seconds make this false at once, so that nothing is divided by zero.
        if (time < seconds - Tolerance)
        {
            set(Blend<T>.Mix(start, end, Easing.At(time / seconds)));
            return false;
        }

        JumpToEnd();
        return true;
    }

    /// <summary>A curve may end elsewhere than at 1.</summary>
    private protected override void JumpToEnd() => set(Blend<T>.Mix(start, end, Easing.At(1)));
}

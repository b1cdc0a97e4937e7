/*
 * Uses up time and leaves the rest to the next step; zero seconds end at once, which Sequence.Call
 * builds on.
 */
namespace Engine;

sealed class PauseTween(float seconds) : Tween(null)
{
    float left = seconds;

    private protected override bool Play(ref float time)
    {
        var part = MathF.Min(time, left);
        left -= part;
        time -= part;
        return left <= Tolerance;
    }

    private protected override void JumpToEnd() => left = 0;
}

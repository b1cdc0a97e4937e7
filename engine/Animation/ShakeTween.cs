/*
 * Draws all swings when it is made, moves through them at an even pace while they fade, and ends
 * exactly on the place it read in Begin.
 */
using System.Numerics;

namespace Engine;

/// <summary>Swings a value about its place, less and less.</summary>
sealed class ShakeTween : Tween
{
    readonly Func<Vector3> get;
    readonly Action<Vector3> set;
    readonly float seconds;
    readonly Vector3[] swings;
    Vector3 place;
    float time;

    public ShakeTween(object owner, Func<Vector3> get, Action<Vector3> set, float seconds, Vector3 strength, int shakes, float randomness) : base(owner)
    {
        (this.get, this.set, this.seconds) = (get, set, seconds);
        var random = Ambient.Get<Tweens>().Random;
        // The first and last entries stay zero, so that the shake leaves from its place and comes
        // back to it. Ten shakes make 12 entries with 11 stretches between them.
        swings = new Vector3[Math.Max(1, shakes) + 2];
        var angle = random.Range(0, MathF.Tau);
        for (var i = 1; i < swings.Length - 1; i++)
        {
            swings[i] = new Vector3(MathF.Cos(angle), MathF.Sin(angle), i % 2 == 0 ? 1 : -1) * strength;
            angle += MathF.PI + random.Range(-randomness, randomness) * (MathF.PI / 180);
        }
    }

    private protected override void Begin() => place = get();

    private protected override bool Play(ref float left)
    {
        var used = MathF.Min(left, seconds - time);
        time += used;
        left -= used;
        // Ends before part reaches 1, where index + 1 would leave the array; zero seconds also end
        // here, before the division.
        if (time >= seconds - Tolerance)
        {
            JumpToEnd();
            return true;
        }

        var part = time / seconds;
        var swing = part * (swings.Length - 1);
        var index = (int)swing;
        set(place + Vector3.Lerp(swings[index], swings[index + 1], swing - index) * (1 - part));
        return false;
    }

    private protected override void JumpToEnd() => set(place);
}

namespace Engine;

/// <summary>Tweens, pauses and calls, one after the other or side by side.</summary>
public sealed class Sequence() : Tween(null)
{
    /// <summary>Those of one group start together; the next group starts when all have ended.</summary>
    readonly List<List<Tween>> groups = [];
    int current;

    /// <summary>Starts after all earlier steps.</summary>
    public Sequence Then(Tween tween)
    {
        tween.IsInSequence = true;
        groups.Add([tween]);
        return this;
    }

    /// <summary>Starts together with the step added just before it.</summary>
    public Sequence With(Tween tween)
    {
        if (groups.Count == 0) return Then(tween);
        tween.IsInSequence = true;
        groups[^1].Add(tween);
        return this;
    }

    public Sequence Pause(float seconds) => Then(new PauseTween(seconds));

    public Sequence Call(Action act) => Then(new PauseTween(0).OnEnd(act));

    internal override void KillOf(object killed, bool finish)
    {
        foreach (var group in groups)
        {
            foreach (var tween in group) tween.KillOf(killed, finish);
        }
    }

    private protected override bool Play(ref float time)
    {
        while (IsRunning && current < groups.Count)
        {
            var left = time;
            var isOver = true;
            foreach (var tween in groups[current])
            {
                if (!tween.IsRunning) continue;
                var own = time;
                tween.Advance(ref own);
                isOver &= !tween.IsRunning;
                left = MathF.Min(left, own);
            }

            time = left;
            if (!isOver) return false;
            current++;
        }

        return true;
    }

    private protected override void JumpToEnd()
    {
        for (; current < groups.Count; current++)
        {
            foreach (var tween in groups[current]) tween.Kill(finish: true);
        }
    }

    private protected override void Stop()
    {
        base.Stop();
        foreach (var group in groups)
        {
            foreach (var tween in group) tween.Kill();
        }
    }
}

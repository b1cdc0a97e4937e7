namespace Engine;

/// <summary>All tweens of an application.</summary>
sealed class Tweens
{
    readonly List<Tween> tweens = [];

    /// <summary>For movements only, so that they never change the numbers a game draws.</summary>
    public Random Random { get; } = new(1);

    public bool AreRunning => tweens.Exists(static tween => tween.IsRunning);

    public void Add(Tween tween) => tweens.Add(tween);

    public void Step(float delta) => Step(delta, late: false);

    /// <summary>Those marked as late.</summary>
    public void StepLate(float delta) => Step(delta, late: true);

    public void KillAll(object? owner, bool finish)
    {
        foreach (var tween in tweens.ToArray())
        {
            if (owner == null) tween.Kill(finish);
            else tween.KillOf(owner, finish);
        }
    }

    void Step(float delta, bool late)
    {
        // Those that are made meanwhile start in the next frame.
        var count = tweens.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = tweens[i];
            if (tween.IsInSequence || tween.IsLate != late || !tween.IsRunning) continue;
            try
            {
                var time = delta;
                tween.Advance(ref time);
            }
            catch (Exception e)
            {
                Log.Exception(e);
                tween.Kill();
            }
        }

        tweens.RemoveAll(static tween => tween.IsInSequence || !tween.IsRunning);
    }
}

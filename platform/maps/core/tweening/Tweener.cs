/*
 * Drives values from start to target and reports each finished tween by its id. The public Add
 * methods wrap their value type in a callback that takes eased progress, so Advance handles all
 * tweens alike. Callbacks may change the tweens during a walk, so Remove only sets a mark and Tick
 * clears the list after its loop.
 */
using System.Numerics;

namespace Halvark.Corvel.Parlo.Core.Tweening;

/// <summary>Moves values by the time that its owner gives it. Callbacks may add and remove tweens.</summary>
public sealed class Tweener
{
    readonly List<Tween> tweens = [];

    public event Action<string>? Complete;

    public void Add(string id, float duration, EaseType easeType, Vector3 start, Vector3 target, Action<Vector3> onUpdate) =>
        Add(id, duration, easeType, part => onUpdate(part == 1 ? target : start + (target - start) * part));

    public void Add(string id, float duration, EaseType easeType, Vector2 start, Vector2 target, Action<Vector2> onUpdate) =>
        Add(id, duration, easeType, part => onUpdate(part == 1 ? target : start + (target - start) * part));

    /// <summary>
    /// At part 1 the end is passed on itself, because the sum could miss it by a rounding error.
    /// Before that, 10 to 20 at part 0.25 gives 12.5.
    /// </summary>
    public void Add(string id, float duration, EaseType easeType, float start, float end, Action<float> onUpdate) =>
        Add(id, duration, easeType, part => onUpdate(part == 1 ? end : start + (end - start) * part));

    /// <summary>Stops the tweens of this id where they are; they don't count as complete.</summary>
    public void Remove(string id)
    {
        foreach (var tween in tweens)
            if (tween.Id == id) tween.IsRemoved = true;
    }

    /// <summary>
    /// A skipped tween stays listed until the next Tick, which shows its end value once more but
    /// does not raise Complete again.
    /// </summary>
    public void SkipToEnd(string id)
    {
        // What the callbacks add lies behind the count, and only Tick takes tweens out.
        var count = tweens.Count;
        for (var i = 0; i < count; i++)
            if (tweens[i].Id == id) Advance(tweens[i], float.PositiveInfinity);
    }

    public void Tick(float deltaTime)
    {
        // Tweens added by callbacks lie behind this count and start with the next Tick.
        var count = tweens.Count;
        for (var i = 0; i < count; i++) Advance(tweens[i], deltaTime);
        tweens.RemoveAll(static tween => tween.IsRemoved || tween.IsComplete);
    }

    /// <summary>
    /// A negative duration counts as 0, and such a tween ends at its first Tick.
    /// </summary>
    void Add(string id, float duration, EaseType easeType, Action<float> show) =>
        tweens.Add(new Tween(id, MathF.Max(0, duration), easeType, show));

    void Advance(Tween tween, float deltaTime)
    {
        if (tween.IsRemoved) return;
        tween.Elapsed += deltaTime;
        var ends = tween.Elapsed >= tween.Duration;
        tween.Show(ends ? 1 : Easing.Ease(tween.EaseType, tween.Elapsed / tween.Duration));
        // Show may have removed this tween or completed it through SkipToEnd, so both marks are
        // checked again before Complete is raised.
        if (!ends || tween.IsComplete || tween.IsRemoved) return;
        tween.IsComplete = true;
        Complete?.Invoke(tween.Id);
    }

    sealed record Tween(string Id, float Duration, EaseType EaseType, Action<float> Show)
    {
        public float Elapsed { get; set; }
        public bool IsComplete { get; set; }
        public bool IsRemoved { get; set; }
    }
}

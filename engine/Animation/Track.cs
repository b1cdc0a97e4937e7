/*
 * Wraps a setter and its source of values in one delegate, so that Clip poses all kinds of track
 * alike.
 */
namespace Engine;

/// <summary>One value that a clip moves.</summary>
public sealed class Track<T> where T : class
{
    readonly Action<T, float> pose;

    public Track(Action<T, float> set, Curve curve) => pose = (x, time) => set(x, curve.At(time));

    public Track(Action<T, Color> set, Gradient gradient) => pose = (x, time) => set(x, gradient.At(time));

    /// <summary>
    /// Steps must be in order of time, and at least one is needed: the first value also holds
    /// before its time.
    /// </summary>
    public Track(Action<T, bool> set, params (float Time, bool Value)[] steps) => pose = (x, time) =>
    {
        var value = steps[0].Value;
        foreach (var step in steps)
        {
            if (step.Time > time) break;
            value = step.Value;
        }

        set(x, value);
    };

    internal void Pose(T target, float time) => pose(target, time);
}

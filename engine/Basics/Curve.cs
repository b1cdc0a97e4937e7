/*
 * Computes a value between two neighbouring keys with a cubic Hermite curve, which meets both
 * values and leaves and arrives with their slopes.
 */
namespace Engine;

/// <summary>A smooth line through its keys, which are sorted by time. Outside them the end values hold.</summary>
public sealed class Curve(params CurveKey[] keys)
{
    public IReadOnlyList<CurveKey> Keys => keys;

    public static Curve Constant(float value) => new(new CurveKey(0, value));

    public static Curve Smooth(float from, float to, float seconds) => new(new(0, from), new(seconds, to));

    /// <summary>
    /// Equal slopes at both ends make the cubic straight: from 0 to 10 in 2 seconds the slope is 5,
    /// and At(1) gives 5.
    /// </summary>
    public static Curve Linear(float from, float to, float seconds)
    {
        var slope = (to - from) / seconds;
        return new(new(0, from, slope, slope), new(seconds, to, slope, slope));
    }

    public float At(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;

        // The checks above guarantee a later key, so the search ends within the array. It also
        // makes the length below greater than zero.
        var next = 1;
        while (keys[next].Time <= time) next++;
        var a = keys[next - 1];
        var b = keys[next];
        var length = b.Time - a.Time;
        var t = (time - a.Time) / length;
        var t2 = t * t;
        var t3 = t2 * t;
        // Slopes are per unit of time while t runs from 0 to 1, hence the factor length.
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * length * a.SlopeOut
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * length * b.SlopeIn;
    }
}

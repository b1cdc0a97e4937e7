/*
 * Turns the part of the time that has passed into the part of the way. A curve, if there is one,
 * goes before the named ease. Out forms are In forms turned round, as 1 - f(1 - part); Bounce
 * alone is written the other way. A default value holds Ease.Unset and falls to the last case of
 * At.
 */
namespace Engine;

/// <summary>How a movement is spread over its time: by a named ease or by a curve from 0 to 1.</summary>
public readonly struct Easing
{
    /// <summary>
    /// Makes Back dip to about -0.1, near part 0.42, before it rises.
    /// </summary>
    const float Overshoot = 1.70158f;

    readonly Ease ease;
    readonly Curve? curve;

    Easing(Ease ease, Curve? curve) => (this.ease, this.curve) = (ease, curve);

    public static implicit operator Easing(Ease ease) => new(ease, null);

    public static implicit operator Easing(Curve curve) => new(default, curve);

    public float At(float part)
    {
        if (curve != null) return curve.At(part);
        return ease switch
        {
            Ease.Linear => part,
            Ease.InQuad => Power(part, 2),
            Ease.InOutQuad => Both(part, static t => Power(t, 2)),
            Ease.InCubic => Power(part, 3),
            Ease.OutCubic => 1 - Power(1 - part, 3),
            Ease.InOutCubic => Both(part, static t => Power(t, 3)),
            Ease.InQuart => Power(part, 4),
            Ease.OutQuart => 1 - Power(1 - part, 4),
            Ease.InOutQuart => Both(part, static t => Power(t, 4)),
            Ease.InQuint => Power(part, 5),
            Ease.OutQuint => 1 - Power(1 - part, 5),
            Ease.InOutQuint => Both(part, static t => Power(t, 5)),
            Ease.InCirc => Circle(part),
            Ease.OutCirc => 1 - Circle(1 - part),
            Ease.InOutCirc => Both(part, Circle),
            Ease.InBack => Back(part, Overshoot),
            Ease.OutBack => 1 - Back(1 - part, Overshoot),
            Ease.InOutBack => Both(part, static t => Back(t, Overshoot * 1.525f)),
            Ease.InBounce => 1 - Bounce(1 - part),
            Ease.OutBounce => Bounce(part),
            Ease.InOutBounce => Both(part, static t => 1 - Bounce(1 - t)),
            _ => 1 - Power(1 - part, 2),
        };
    }

    /// <summary>
    /// Squeezes the In form into the first half and its mirror image into the second: with Power 2,
    /// 0.75 gives 1 - 0.25 / 2 = 0.875.
    /// </summary>
    static float Both(float part, Func<float, float> start) =>
        part < 0.5f ? start(part * 2) / 2 : 1 - start(2 - part * 2) / 2;

    static float Power(float part, int power)
    {
        var result = part;
        for (var i = 1; i < power; i++) result *= part;
        return result;
    }

    /// <summary>
    /// Max keeps the root from NaN when rounding takes part just above 1.
    /// </summary>
    static float Circle(float part) => 1 - MathF.Sqrt(MathF.Max(0, 1 - part * part));

    static float Back(float part, float overshoot) => part * part * ((overshoot + 1) * part - overshoot);

    static float Bounce(float part)
    {
        const float steepness = 7.5625f;
        if (part < 1 / 2.75f) return steepness * part * part;
        // Each later arc is the same parabola, moved to its middle and raised to its floor, so
        // that it meets 1 at both ends: the last one ends at 0.015625 + 0.984375.
        var (middle, floor) = part < 2 / 2.75f ? (1.5f, 0.75f) : part < 2.5f / 2.75f ? (2.25f, 0.9375f) : (2.625f, 0.984375f);
        part -= middle / 2.75f;
        return steepness * part * part + floor;
    }
}

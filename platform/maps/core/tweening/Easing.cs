/*
 * Turns the linear progress of a tween into eased progress. Ease looks the curve up in a table
 * that is built once, whose entries either wrap an engine curve through Of or compute the value
 * here. Results may leave the range of 0 to 1 on the way, as with Spring and the elastic curves.
 */
using Curve = Engine.Ease;

namespace Halvark.Corvel.Parlo.Core.Tweening;

/// <summary>The engine's eases under the names of map content, and those that only maps know.</summary>
public static class Easing
{
    const float Period = 0.3f;

    /// <summary>
    /// The expo formulas come close to their ends without meeting them: EaseInExpo gives 2^-10,
    /// about 0.001, at 0. Tweener therefore shows its last step as 1 without asking here.
    /// </summary>
    static readonly Dictionary<EaseType, Func<float, float>> EaseTable = new()
    {
        [EaseType.Linear] = Of(Curve.Linear),
        [EaseType.EaseInQuad] = Of(Curve.InQuad),
        [EaseType.EaseOutQuad] = Of(Curve.OutQuad),
        [EaseType.EaseInOutQuad] = Of(Curve.InOutQuad),
        [EaseType.EaseInCubic] = Of(Curve.InCubic),
        [EaseType.EaseOutCubic] = Of(Curve.OutCubic),
        [EaseType.EaseInOutCubic] = Of(Curve.InOutCubic),
        [EaseType.EaseInQuart] = Of(Curve.InQuart),
        [EaseType.EaseOutQuart] = Of(Curve.OutQuart),
        [EaseType.EaseInOutQuart] = Of(Curve.InOutQuart),
        [EaseType.EaseInQuint] = Of(Curve.InQuint),
        [EaseType.EaseOutQuint] = Of(Curve.OutQuint),
        [EaseType.EaseInOutQuint] = Of(Curve.InOutQuint),
        [EaseType.EaseInSine] = static v => 1 - MathF.Cos(v * MathF.PI / 2),
        [EaseType.EaseOutSine] = static v => MathF.Sin(v * MathF.PI / 2),
        [EaseType.EaseInOutSine] = static v => (1 - MathF.Cos(v * MathF.PI)) / 2,
        [EaseType.EaseInExpo] = static v => MathF.Pow(2, 10 * (v - 1)),
        [EaseType.EaseOutExpo] = static v => 1 - MathF.Pow(2, -10 * v),
        [EaseType.EaseInOutExpo] = static v =>
            v < 0.5f ? MathF.Pow(2, 10 * (2 * v - 1)) / 2 : (2 - MathF.Pow(2, -10 * (2 * v - 1))) / 2,
        [EaseType.EaseInCirc] = Of(Curve.InCirc),
        [EaseType.EaseOutCirc] = Of(Curve.OutCirc),
        [EaseType.EaseInOutCirc] = Of(Curve.InOutCirc),
        [EaseType.Spring] = static v =>
            (MathF.Sin(MathF.PI * v * (0.2f + 2.5f * v * v * v)) * MathF.Pow(1 - v, 2.2f) + v) * (1 + 1.2f * (1 - v)),
        [EaseType.EaseInBounce] = Of(Curve.InBounce),
        [EaseType.EaseOutBounce] = Of(Curve.OutBounce),
        [EaseType.EaseInOutBounce] = Of(Curve.InOutBounce),
        [EaseType.EaseInBack] = Of(Curve.InBack),
        [EaseType.EaseOutBack] = Of(Curve.OutBack),
        [EaseType.EaseInOutBack] = Of(Curve.InOutBack),
        [EaseType.EaseInElastic] = InElastic,
        [EaseType.EaseOutElastic] = static v => 1 - InElastic(1 - v),
        [EaseType.EaseInOutElastic] = static v => v < 0.5f ? InElastic(2 * v) / 2 : 1 - InElastic(2 - 2 * v) / 2,
    };

    /// <summary>
    /// The clamp keeps formulas within their domain: above 1, Spring would raise a negative number
    /// to the power 2.2 and give NaN. A type that has no entry in the table throws.
    /// </summary>
    public static float Ease(EaseType type, float value) => EaseTable[type](Math.Clamp(value, 0, 1));

    static Func<float, float> Of(Curve ease)
    {
        // Converted once for each entry, not at each call. The full name is needed because Easing
        // alone means this class.
        Engine.Easing easing = ease;
        return value => easing.At(value);
    }

    /// <summary>
    /// The ends are returned as they are, since the formula gives about -0.0005 at 0. In between it
    /// swings below zero: 0.85 gives about -0.35.
    /// </summary>
    static float InElastic(float v) =>
        v is 0 or 1 ? v : -MathF.Pow(2, 10 * (v - 1)) * MathF.Sin((v - 1 - Period / 4) * MathF.Tau / Period);
}

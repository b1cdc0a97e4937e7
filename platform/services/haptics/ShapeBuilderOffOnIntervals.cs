namespace Halvark;

/// <summary>For devices that only know on and off: short pauses make a vibration weaker.</summary>
public sealed class ShapeBuilderOffOnIntervals : ShapeBuilder
{
    const int MinRampDuration = 200;
    const int MinPauseDuration = 100;
    const int FrameOnTimeMin = 5;
    const int FrameOnTimeMax = 30;
    const int FrameOffTimeMin = 10;
    const int FrameOffTimeMax = 5;

    public ShapeBuilderOffOnIntervals(Plugin vibrator) : base(vibrator) => Reset();

    public override void Reset()
    {
        base.Reset();
        // What comes first is a pause.
        Timings.Add(0);
    }

    public override ShapeBuilder Buzz(int duration, float scale)
    {
        var (on, off) = FrameOf(scale);
        for (var i = Math.Max(1, duration / (on + off)); i > 0; i--) Timings.AddRange([on, off]);
        LastScale = scale;
        return this;
    }

    public override ShapeBuilder Pause(int duration)
    {
        Timings[^1] += Math.Max(duration, MinPauseDuration);
        LastScale = 0;
        return this;
    }

    public override ShapeBuilder Ramp(int duration, float startScale, float targetScale)
    {
        if (duration >= MinRampDuration)
        {
            var step = (int)MathF.Ceiling((LengthOf(targetScale) + 2 * LengthOf(startScale)) / 3f);
            var (steps, used) = (duration / step, 0);
            for (var i = 0; i < steps; i++)
            {
                var part = i / (float)(steps - 1);
                var scale = startScale + (targetScale - startScale) * MathF.Min(part * part, 1);
                Buzz(step, scale);
                used += LengthOf(scale);
            }

            duration -= used;
        }

        return Buzz(duration, targetScale);
    }

    /// <summary>In single precision: at 0.8 the pause is 6 ms, not 5.</summary>
    static (int On, int Off) FrameOf(float scale)
    {
        var strength = Math.Clamp(scale, 0, 1);
        return ((int)(FrameOnTimeMin + (FrameOnTimeMax - FrameOnTimeMin) * strength), (int)(FrameOffTimeMin + (FrameOffTimeMax - FrameOffTimeMin) * strength));
    }

    static int LengthOf(float scale) => FrameOf(scale).On + FrameOf(scale).Off;
}

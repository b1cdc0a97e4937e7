namespace Halvark;

/// <summary>For devices that vibrate more or less strongly.</summary>
public sealed class ShapeBuilderAmplitude(Plugin vibrator) : ShapeBuilder(vibrator)
{
    const int MaxAmplitude = 255;
    const int MinDuration = 100;
    const int StepDuration = 20;

    /// <summary>Steps that differ less are one.</summary>
    const int AmplitudeThreshold = 4;

    public override ShapeBuilder Buzz(int duration, float scale)
    {
        Add(AmplitudeOf(scale), Math.Max(duration, MinDuration));
        LastScale = scale;
        return this;
    }

    public override ShapeBuilder Pause(int duration)
    {
        Add(0, duration);
        LastScale = 0;
        return this;
    }

    public override ShapeBuilder Ramp(int duration, float startScale, float targetScale)
    {
        var (start, target) = (Math.Clamp(startScale, 0, 1), Math.Clamp(targetScale, 0, 1));
        duration = Math.Max(duration, MinDuration);
        var steps = duration / StepDuration;
        for (var i = 1; i < steps; i++) Extend(AmplitudeOf(start + (target - start) * (i / (float)(steps - 1))), StepDuration, AmplitudeThreshold);
        Extend(AmplitudeOf(target), duration % StepDuration + StepDuration, 1);
        LastScale = target;
        return this;
    }

    static int AmplitudeOf(float scale) => Math.Max(1, (int)MathF.Ceiling(Math.Clamp(scale, 0, 1) * MaxAmplitude));

    void Extend(int amplitude, int duration, int threshold)
    {
        if (Amplitudes.Count > 0 && Math.Abs(Amplitudes[^1] - amplitude) < threshold) Timings[^1] += duration;
        else Add(amplitude, duration);
    }

    void Add(int amplitude, int duration)
    {
        Amplitudes.Add(amplitude);
        Timings.Add(duration);
    }
}

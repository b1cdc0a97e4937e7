/*
 * Gathers frame times into samples of about a tenth of a second and reports, once a minute, the
 * percentage of slow samples and the mean of their rates. Start looks up the target rate in the
 * background, and Measure ignores frames until it is known. When an interval is over,
 * PeriodicCollector asks HasMeasured before it calls Report, which divides by the number of
 * samples and then clears them.
 */
using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>How steady the frames come while something moves: the share of slow tenths of a second, and the average rate.</summary>
sealed class FPSCollector(MetricReporter reporter, ILogger logger) : PeriodicCollector(reporter, 60, 6, Metric.FrameStability, Metric.FrameAverage)
{
    const float SampleLength = 0.1f;
    const int LowFrameRateCeiling = 45;

    int target, frames, samples, lowSamples;
    float framesTime, sampleTime, sumOfRates;

    protected override void Start() => FindTarget().Forget();

    protected override void Measure(float frameTime)
    {
        if (target == 0 || App.Current.HasRested) return;
        frames++;
        framesTime += frameTime;
        sampleTime += frameTime;
        if (sampleTime < SampleLength) return;

        var rate = frames / framesTime;
        sumOfRates += rate;
        samples++;
        // With a target of 60 a sample is slow below 45, with a target of 30 below 30.
        if (rate < Math.Min(target, LowFrameRateCeiling)) lowSamples++;
        (frames, framesTime) = (0, 0);
        // The excess is carried over: a sample closed at 0.12 s leaves 0.02 s for the next one.
        sampleTime -= SampleLength;
    }

    protected override bool HasMeasured()
    {
        if (samples == 0) logger.Warning?.Log("No frame data collected during the report period.");
        return samples > 0;
    }

    protected override void Report()
    {
        Report(Metric.FrameStability, lowSamples * 100f / samples);
        Report(Metric.FrameAverage, sumOfRates / samples);
        (samples, lowSamples, sumOfRates) = (0, 0, 0);
    }

    /// <summary>The game sets its frame rate as it starts.</summary>
    async Task FindTarget()
    {
        // Waits at most 3 seconds, 15 times 0.2, while the rate is still unset. After that the
        // helper starts from its own default.
        for (var i = 0; i < 15 && App.Current.TargetFrameRate == -1; i++) await Wait.Seconds(0.2);
        target = TargetFrameRateHelper.GetActualTargetFrameRate(App.Current.TargetFrameRate, App.Current.Screen.RefreshRate);
    }
}

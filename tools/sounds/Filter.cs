/*
 * Builds second-order recursive filters and runs them over samples in place. Each factory turns a
 * frequency and q into six raw coefficients; the constructor divides them by a0, so Apply needs
 * only five. Apply keeps its history in locals that start at zero, so one filter can serve several
 * channels, but a signal passed in pieces would lose its history at each seam.
 */
namespace Sounds;

/// <summary>A filter of second order.</summary>
readonly struct Filter
{
    readonly double b0, b1, b2, a1, a2;

    Filter(double b0, double b1, double b2, double a0, double a1, double a2) =>
        (this.b0, this.b1, this.b2, this.a1, this.a2) = (b0 / a0, b1 / a0, b2 / a0, a1 / a0, a2 / a0);

    public static Filter LowPass(double hertz, double q = 0.707)
    {
        // The frequency has to stay below half of Track.Rate, where the tangent grows without
        // bound.
        var k = Math.Tan(Math.PI * hertz / Track.Rate);
        return new(k * k, 2 * k * k, k * k, 1 + k / q + k * k, 2 * (k * k - 1), 1 - k / q + k * k);
    }

    public static Filter HighPass(double hertz, double q = 0.707)
    {
        var k = Math.Tan(Math.PI * hertz / Track.Rate);
        return new(1, -2, 1, 1 + k / q + k * k, 2 * (k * k - 1), 1 - k / q + k * k);
    }

    /// <summary>Raises what lies above the frequency by so many decibels.</summary>
    public static Filter HighShelf(double hertz, double decibels, double q = 0.707)
    {
        var k = Math.Tan(Math.PI * hertz / Track.Rate);
        var high = Math.Pow(10, decibels / 20);
        var middle = Math.Sqrt(high);
        return new(high + middle * k / q + k * k, 2 * (k * k - high), high - middle * k / q + k * k,
            1 + k / q + k * k, 2 * (k * k - 1), 1 - k / q + k * k);
    }

    public void Apply(float[] samples)
    {
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            double x = samples[i];
            var y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            (x2, x1, y2, y1) = (x1, x, y1, y);
            samples[i] = (float)y;
        }
    }
}

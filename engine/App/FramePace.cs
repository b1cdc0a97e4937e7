using System.Diagnostics;
using SDL;

namespace Engine;

/// <summary>Measures the time since the process started and holds the frame rate.</summary>
sealed class FramePace
{
    readonly double startedBefore = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;
    readonly Stopwatch watch = Stopwatch.StartNew();
    double next;

    public double Now => startedBefore + watch.Elapsed.TotalSeconds;

    /// <summary>
    /// Sleeps until the next frame is due. A display of the wanted rate holds it by itself, unless its driver does not
    /// wait: then frames come a little faster, so that they never wait for both. Nobody sees whether a still picture
    /// comes on time.
    /// </summary>
    public void Rest(int framesPerSecond, float refreshRate, bool isStill)
    {
        var length = 1.0 / framesPerSecond;
        if (!isStill && MathF.Abs(refreshRate - framesPerSecond) < 1.5f) length *= 0.97;
        next = Math.Max(next + length, Now - 0.1);
        // Unlike the runtime's own sleep it does not round to milliseconds.
        if (next - Now is var left and > 0) SDL3.SDL_DelayNS((ulong)(left * 1e9));
    }

    /// <summary>The frame that begins now was not awaited here.</summary>
    public void Restart() => next = Now;
}

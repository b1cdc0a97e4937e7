/*
 * Decides whether the device counts as low-end, either by the version of its system alone or by a
 * score from its screen, memory and processors. Telemetry asks once, in its constructor, and
 * weighs the answer against the settings each time they are applied.
 */
using System.Globalization;
using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>Slow devices would spoil the figures, so they take part only when asked.</summary>
static class LowEndDeviceHelper
{
    const int LastSlowSystem = 12;
    const int LowEndDeviceScoreThreshold = 2;
    const int LowEndCpuCoresThreshold = 4;
    const int LowEndRamThresholdMb = 2048;
    const int LowEndScreenWidth = 720;
    const int LowEndScreenHeight = 1280;

    public static bool IsThisALowEndDevice(ILogger logger)
    {
        var screen = App.Current.Screen.Size;
        if (IsOldSystem(Device.Current.OperatingSystem))
        {
            logger.Info?.Log("Device detected as Low-End based on Operating System.");
            return true;
        }

        if (!IsSlow(screen.X, screen.Y, Device.Current.MemoryMb, Environment.ProcessorCount)) return false;
        logger.Info?.Log("Device detected as Low-End based on hardware specs.");
        return true;
    }

    /// <summary>The third word of the system's description is its version.</summary>
    internal static bool IsOldSystem(string description) =>
        description.Split(' ') is [_, _, var version, ..]
        && double.TryParse(version, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && number <= LastSlowSystem;

    internal static bool IsSlow(int width, int height, long memoryMb, int processors)
    {
        // One weak point is not enough. With 1080 x 1920, 1536 MB and 2 processors the score is 0
        // + 1 + 1 = 2, which is low-end; with 4 processors it is 1, which is not.
        var score = 0;
        if (width < LowEndScreenWidth || height < LowEndScreenHeight) score++;
        if (memoryMb < LowEndRamThresholdMb) score++;
        if (processors < LowEndCpuCoresThreshold) score++;
        return score >= LowEndDeviceScoreThreshold;
    }
}

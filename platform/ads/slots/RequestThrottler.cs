using Halvark.Logging;

namespace Halvark.Ads;

/// <summary>Adverts take much memory: none is requested while the game has little left.</summary>
public sealed class RequestThrottler
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Ads");

    /// <summary>In MiB; 0 or less: no limit.</summary>
    public float Threshold { get; set; } = -1;

    public bool ShouldThrottle
    {
        get
        {
            if (Threshold <= 0) return false;
            var used = Device.Current.UsedMemory >> 20;
            logger.Verbose?.Log($"Throttling current memory check: {used}");
            if (used <= Threshold) return false;
            logger.Info?.Log($"Throttling request due to current memory {used} exceeding limit {Threshold}");
            return true;
        }
    }
}

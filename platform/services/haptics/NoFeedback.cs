using Halvark.Logging;

namespace Halvark;

/// <summary>For devices that cannot vibrate.</summary>
public sealed class NoFeedback : IHapticFeedback
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Haptic");

    public bool HapticFeedbackEnabled
    {
        get => false;
        set => logger.Warning?.Log($"Setting haptics to {value}, but feedback is not supported");
    }

    public bool IsHapticSupported => false;

    public bool IsHapticAmplitudeSupported => false;

    public bool IsHapticUiSupported => false;

    public void Trigger(HapticType type) { }

    public void TriggerRaw(int duration, float scale) { }

    public void TriggerShape(int shape) { }

    public void StopAll() { }

    /// <summary>Can be built and registered as everywhere else, and is never felt.</summary>
    public ShapeBuilder BuildNewShape() => new ShapeBuilderOffOnIntervals([]);
}

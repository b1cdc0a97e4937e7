using Halvark.Logging;

namespace Halvark;

/// <summary>Chooses the feedback that the device can give.</summary>
public static class HapticFeedbackFactory
{
    public const string AnyManufacturer = "AnyManufacturer";

    const int MinHapticApiLevel = 26;
    const int MinUiHapticApiLevel = 30;

    /// <summary>Others are known for vibrations that feel wrong.</summary>
    static readonly string[] DefaultValidManufacturers = ["Google", "Samsung"];

    /// <param name="validManufacturers">Null: the default ones.</param>
    public static IHapticFeedback Create(IReadOnlyCollection<string>? validManufacturers = null)
    {
        var logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Haptic");
        var apiLevel = Plugins.Call<int>("android.os.Build$VERSION", "SDK_INT");
        if (apiLevel < MinHapticApiLevel || Plugins.Create("HapticHelper") is not { } vibrator || !vibrator.Call<bool>("hasVibrator"))
        {
            logger.Info?.Log("There is no support haptic feedback");
            return new NoFeedback();
        }

        var manufacturer = vibrator.Call<string>("GetManufacturer") ?? "";
        logger.Info?.Log($"Manufacturer: {manufacturer}");
        var isValid = (validManufacturers ?? DefaultValidManufacturers)
            .Any(valid => new[] { AnyManufacturer, manufacturer }.Contains(valid, StringComparer.OrdinalIgnoreCase));
        var hasAmplitude = isValid && vibrator.Call<bool>("hasAmplitudeControl");
        var hasOwnFeedback = hasAmplitude && apiLevel >= MinUiHapticApiLevel;
        logger.Info?.Log($"Using vibration {(hasAmplitude ? "with" : "without")} amplitude");
        logger.Info?.Log(hasOwnFeedback ? "Using UI haptics" : "Using UI haptics fallback");
        return new AndroidFeedback(vibrator, hasAmplitude ? new ShapeBuilderAmplitude(vibrator) : new ShapeBuilderOffOnIntervals(vibrator), hasOwnFeedback);
    }
}

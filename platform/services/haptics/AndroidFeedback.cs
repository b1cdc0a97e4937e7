using Engine;

namespace Halvark;

/// <summary>Vibrates by the device's own feedback, or by shapes that stand in for it.</summary>
public sealed class AndroidFeedback : IHapticFeedback
{
    const string HapticFeedbackEnabledPrefsKey = "KVQ_HapticFeedback_HapticFeedbackEnabled";

    readonly Plugin vibrator;
    readonly ShapeBuilder builder;

    /// <summary>Null where the device has its own.</summary>
    readonly Dictionary<HapticType, int>? fallbackHapticShapes;

    public AndroidFeedback(Plugin vibrator, ShapeBuilder builder, bool hasOwnFeedback)
    {
        (this.vibrator, this.builder) = (vibrator, builder);
        if (hasOwnFeedback) return;
        var (selection, light, medium, heavy) = (Shape(0.4f), Shape(0.6f), Shape(0.8f), Shape(1));
        var twice = builder.Buzz(100, 1).Pause(50).Buzz(100, 1).Register();
        fallbackHapticShapes = new()
        {
            [HapticType.Selection] = selection,
            [HapticType.ImpactLight] = light,
            [HapticType.ImpactMedium] = medium,
            [HapticType.ImpactHeavy] = heavy,
            [HapticType.Success] = twice,
            [HapticType.Warning] = twice,
            [HapticType.Failure] = twice,
        };

        int Shape(float scale) => builder.Buzz(100, scale).Register();
    }

    public bool HapticFeedbackEnabled
    {
        get => App.Current.Preferences.Get(HapticFeedbackEnabledPrefsKey, 1) > 0;
        set
        {
            PreferencesEx.SetBool(HapticFeedbackEnabledPrefsKey, value);
            App.Current.Preferences.Save();
            StopAll();
        }
    }

    public bool IsHapticSupported => vibrator.Call<bool>("hasVibrator");

    public bool IsHapticAmplitudeSupported => vibrator.Call<bool>("hasAmplitudeControl");

    public bool IsHapticUiSupported => fallbackHapticShapes == null;

    public void Trigger(HapticType type)
    {
        if (!HapticFeedbackEnabled) return;
        if (fallbackHapticShapes == null) vibrator.Call("trigger", (int)type);
        else TriggerShape(fallbackHapticShapes[type]);
    }

    public void TriggerRaw(int duration, float scale)
    {
        if (HapticFeedbackEnabled) builder.TriggerRaw(duration, scale);
    }

    public void TriggerShape(int shape)
    {
        if (HapticFeedbackEnabled) vibrator.Call("triggerShape", shape);
    }

    public void StopAll() => vibrator.Call("stopVibrating");

    public ShapeBuilder BuildNewShape()
    {
        builder.Reset();
        return builder;
    }
}

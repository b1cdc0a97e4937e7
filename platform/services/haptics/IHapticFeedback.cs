namespace Halvark;

/// <summary>Vibration, on devices that have it.</summary>
public interface IHapticFeedback
{
    /// <summary>The player's choice. Switching it off ends a running vibration.</summary>
    bool HapticFeedbackEnabled { get; set; }

    bool IsHapticSupported { get; }

    /// <summary>The device vibrates more or less strongly, not only on and off.</summary>
    bool IsHapticAmplitudeSupported { get; }

    /// <summary>The device has feedback of its own for every <see cref="HapticType"/>.</summary>
    bool IsHapticUiSupported { get; }

    void Trigger(HapticType type);

    /// <param name="duration">Milliseconds.</param>
    /// <param name="scale">0 to 1.</param>
    void TriggerRaw(int duration, float scale);

    /// <param name="shape">As <see cref="ShapeBuilder.Register"/> has answered.</param>
    void TriggerShape(int shape);

    void StopAll();

    /// <summary>Begins a vibration of several steps, and drops one that was begun before.</summary>
    ShapeBuilder BuildNewShape();
}

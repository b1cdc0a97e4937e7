namespace Halvark;

/// <summary>Vibration, on devices that have it.</summary>
public interface IHapticFeedback
{
    /// <summary>The player's choice. Switching it off ends a running vibration.</summary>
    bool HapticFeedbackEnabled { get; set; }

    bool IsHapticSupported { get; }

    void Trigger(HapticType type);

    /// <param name="duration">Milliseconds.</param>
    /// <param name="scale">0 to 1.</param>
    void TriggerRaw(int duration, float scale);

    /// <param name="shape">As <see cref="ShapeBuilder.Register"/> has answered.</param>
    void TriggerShape(int shape);

    void StopAll();

    /// <summary>Begins a vibration of several steps, and drops one that was begun before.</summary>
    ShapeBuilder? BuildNewShape();
}

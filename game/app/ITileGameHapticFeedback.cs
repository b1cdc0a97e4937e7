/*
 * Lets the game ask for a vibration by placement, and switch vibrations on or off.
 */
namespace Tiles;

public interface ITileGameHapticFeedback
{
    /// <summary>The device can vibrate.</summary>
    bool IsSupported { get; }

    bool HapticFeedbackEnabled { get; set; }

    void Trigger(string placement);
}

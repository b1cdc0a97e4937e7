namespace Tiles;

public interface ITileGameHapticFeedback
{
    bool HapticFeedbackEnabled { get; set; }

    void Trigger(string placement);
}

using Halvark;

namespace Tiles;

/// <summary>Keeps the player's choice. A desktop has nothing that could shake.</summary>
public sealed class TileGameHapticFeedback : ITileGameHapticFeedback
{
    const string EnabledKey = "KVQ_HapticFeedback_HapticFeedbackEnabled";

    public bool HapticFeedbackEnabled
    {
        get => PreferencesEx.GetBool(EnabledKey, true);
        set => PreferencesEx.SetBool(EnabledKey, value);
    }

    public void Trigger(string placement) { }
}

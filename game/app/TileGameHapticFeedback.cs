using Engine;
using Halvark;

namespace Tiles;

/// <summary>Lets the device shake a little at some moments of a game. Off until the player wants it.</summary>
public sealed class TileGameHapticFeedback(SDKStats sdkStats) : ITileGameHapticFeedback, IInitializable
{
    const string HapticFeedbackEnabledPrefsKey = "KVQ_HapticFeedback_HapticFeedbackEnabled";

    /// <summary>From then on the switch is off until the player turns it on.</summary>
    static readonly SemanticVersion VersionWithSwitch = new("2.33.0");

    readonly IHapticFeedback hapticFeedback = HapticFeedbackFactory.Create();

    public bool IsSupported => hapticFeedback.IsHapticSupported;

    public bool HapticFeedbackEnabled
    {
        // A device without vibration keeps the choice all the same.
        get => App.Current.Preferences.Get(HapticFeedbackEnabledPrefsKey, 1) > 0;
        set
        {
            if (value == HapticFeedbackEnabled) return;
            if (hapticFeedback.IsHapticSupported) hapticFeedback.HapticFeedbackEnabled = value;
            PreferencesEx.SetBool(HapticFeedbackEnabledPrefsKey, value);
            App.Current.Preferences.Save();
        }
    }

    public void Initialize()
    {
        var (previous, current) = (new SemanticVersion(sdkStats.PrevAppVersion), new SemanticVersion(sdkStats.AppVersion));
        if (sdkStats.FirstStartup || (previous.CompareTo(VersionWithSwitch) < 0 && current.CompareTo(VersionWithSwitch) >= 0)) HapticFeedbackEnabled = false;
    }

    public void Trigger(string placement)
    {
        if (HapticFeedbackEnabled && TileGameConfig.HapticFeedbackConfig.GetFeedbackTypeForPlacement(placement) is { } type) hapticFeedback.Trigger(type);
    }
}

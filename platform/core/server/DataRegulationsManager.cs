using Engine;

namespace Halvark;

/// <summary>The player's answer to the question of data protection.</summary>
public sealed class DataRegulationsManager
{
    const string Key = "KVQ_AdManager_GDPRConsentStatus";

    public event Action<bool>? GDPRConsentStatusChanged;

    /// <summary>Whether the player has answered.</summary>
    public bool HasGDPRConsentStatus => App.Current.Preferences.Has(Key);

    public bool GDPRConsentStatus
    {
        get => PreferencesEx.GetBool(Key);
        set
        {
            PreferencesEx.SetBool(Key, value);
            GDPRConsentStatusChanged?.Invoke(value);
        }
    }
}

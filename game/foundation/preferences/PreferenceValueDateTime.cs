/*
 * Persists a DateTime through PreferencesEx, with reading, change checks and saving driven by the
 * base class.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>A point in time, kept and answered as UTC.</summary>
public class PreferenceValueDateTime(string key, DateTime defaultValue = default, bool forceSave = false)
    : BasePreferenceValue<DateTime>(key, defaultValue, forceSave)
{
    public static implicit operator DateTime(PreferenceValueDateTime preference) => preference.Value;

    protected override DateTime GetPreferenceValue(DateTime defaultValue) => PreferencesEx.GetDateTime(Key, defaultValue);

    protected override void SetPreferenceValue(DateTime value) => PreferencesEx.SetDateTime(Key, value);

    /// <summary>
    /// Compares moments in UTC, so assigning the same moment as local time neither writes nor
    /// raises OnValueChanged.
    /// </summary>
    protected override bool AreEqual(DateTime a, DateTime b) => App.Current.Clock.ToUtc(a) == App.Current.Clock.ToUtc(b);
}

/*
 * Persists a bool through PreferencesEx. The base class calls the overrides, reading once at
 * construction and writing on change or when forceSave needs the default.
 */
using Halvark;

namespace Tiles;

public sealed class PreferenceValueBool(string key, bool defaultValue = default, bool forceSave = false)
    : BasePreferenceValue<bool>(key, defaultValue, forceSave)
{
    public static implicit operator bool(PreferenceValueBool preference) => preference.Value;

    protected override bool GetPreferenceValue(bool defaultValue) => PreferencesEx.GetBool(Key, defaultValue);

    protected override void SetPreferenceValue(bool value) => PreferencesEx.SetBool(Key, value);
}

/*
 * Persists a float in Preferences. The base class caches the value and calls the setter override
 * only for a changed value or a forced default.
 */
namespace Tiles;

public sealed class PreferenceValueFloat(string key, float defaultValue = default, bool forceSave = false)
    : BasePreferenceValue<float>(key, defaultValue, forceSave)
{
    public static implicit operator float(PreferenceValueFloat preference) => preference.Value;

    protected override float GetPreferenceValue(float defaultValue) => Preferences.Get(Key, defaultValue);

    protected override void SetPreferenceValue(float value) => Preferences.Set(Key, value);
}

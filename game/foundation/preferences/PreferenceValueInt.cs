/*
 * Persists an int in Preferences; the implicit conversion reads the base class's cached value, so
 * using it as a number costs no lookup.
 */
namespace Tiles;

public sealed class PreferenceValueInt(string key, int defaultValue = default, bool forceSave = false)
    : BasePreferenceValue<int>(key, defaultValue, forceSave)
{
    public static implicit operator int(PreferenceValueInt preference) => preference.Value;

    protected override int GetPreferenceValue(int defaultValue) => Preferences.Get(Key, defaultValue);

    protected override void SetPreferenceValue(int value) => Preferences.Set(Key, value);
}

namespace Tiles;

public sealed class PreferenceValueBool(string key, bool defaultValue = default, bool forceSave = false)
    : BasePreferenceValue<bool>(key, defaultValue, forceSave)
{
    public static implicit operator bool(PreferenceValueBool preference) => preference.Value;

    protected override bool GetPreferenceValue(bool defaultValue) => Preferences.Get(Key, defaultValue ? 1 : 0) == 1;

    protected override void SetPreferenceValue(bool value) => Preferences.Set(Key, value ? 1 : 0);
}

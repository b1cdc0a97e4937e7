/*
 * Persists optional text in Preferences, with caching and change checks in the base class.
 */
namespace Tiles;

/// <summary>No text is the same as no entry.</summary>
public sealed class PreferenceValueString(string key, string? defaultValue = null, bool forceSave = false)
    : BasePreferenceValue<string?>(key, defaultValue, forceSave)
{
    public static implicit operator string?(PreferenceValueString preference) => preference.Value;

    protected override string? GetPreferenceValue(string? defaultValue) => Preferences.Get(Key, defaultValue);

    protected override void SetPreferenceValue(string? value)
    {
        // Null removes the entry, so the next object for this key starts from its default again.
        if (value == null) Preferences.Delete(Key);
        else Preferences.Set(Key, value);
    }
}

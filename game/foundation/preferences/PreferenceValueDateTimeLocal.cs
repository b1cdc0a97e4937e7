using Engine;

namespace Tiles;

/// <summary>A point in time, kept as UTC and answered in the player's time.</summary>
public sealed class PreferenceValueDateTimeLocal(string key, DateTime defaultValue = default, bool forceSave = false)
    : PreferenceValueDateTime(key, defaultValue, forceSave)
{
    protected override DateTime GetPreferenceValue(DateTime defaultValue) => App.Current.Clock.ToLocal(base.GetPreferenceValue(defaultValue));
}

using System.Globalization;
using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>Keeps more kinds of values in the preferences, each in one fixed form: they outlive the build that wrote them.</summary>
public static class PreferencesEx
{
    static Preferences Preferences => App.Current.Preferences;

    public static void SetObject(string key, object? obj) => Preferences.Set(key, JSON.Serialize(obj));

    public static T? GetObject<T>(string key, T? defaultObj = default)
    {
        if (!Preferences.Has(key)) return defaultObj;
        var text = Preferences.Get(key, "")!;
        try
        {
            return JSON.Deserialize<T>(text);
        }
        catch (Exception e)
        {
            LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag).Error?.Log($"Failed to deserialize json from preferences for key \"{key}\"");
            Log.Exception(e);
            return JSON.DeserializeWhatFits(text, defaultObj);
        }
    }

    /// <summary>A time without a kind is taken as local.</summary>
    public static void SetDateTime(string key, DateTime dateTime) =>
        Preferences.Set(key, App.Current.Clock.ToUtc(dateTime).ToString("O", CultureInfo.InvariantCulture));

    /// <summary>The time in UTC.</summary>
    public static DateTime GetDateTime(string key, DateTime defaultValue = default) =>
        DateTime.TryParseExact(Preferences.Get(key, ""), "O", CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var value)
            ? value.ToUniversalTime()
            : defaultValue;

    public static void SetDecimal(string key, decimal value) => Preferences.Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static decimal GetDecimal(string key, string defaultValue) =>
        decimal.TryParse(Preferences.Get(key, defaultValue), CultureInfo.InvariantCulture, out var value)
            ? value
            : decimal.Parse(defaultValue, CultureInfo.InvariantCulture);

    public static void SetBool(string key, bool value) => Preferences.Set(key, value ? 1 : 0);

    public static bool GetBool(string key, bool defaultValue = false) => Preferences.Get(key, defaultValue ? 1 : 0) == 1;

    /// <summary>Moves a value to its new key, unless that has one already.</summary>
    public static void RenameStringKey(string oldKey, string newKey) => Rename(oldKey, newKey, () => Preferences.Set(newKey, Preferences.Get(oldKey, "")!));

    public static void RenameIntKey(string oldKey, string newKey) => Rename(oldKey, newKey, () => Preferences.Set(newKey, Preferences.Get(oldKey, 0)));

    public static void RenameFloatKey(string oldKey, string newKey) => Rename(oldKey, newKey, () => Preferences.Set(newKey, Preferences.Get(oldKey, 0f)));

    static void Rename(string oldKey, string newKey, Action copy)
    {
        if (Preferences.Has(oldKey) && !Preferences.Has(newKey)) copy();
        Preferences.Delete(oldKey);
    }
}

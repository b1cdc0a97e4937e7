using Engine;

namespace Halvark;

/// <summary>Texts of the dialogs that belong to the system rather than to the game.</summary>
public static class LocalizationHelper
{
    /// <param name="defaultKey">Used when the remote term has no text.</param>
    /// <param name="useDeviceLanguage">The system speaks its own language, whatever the player has chosen in the game.</param>
    public static string GetLocalizedString(string defaultKey, string? remoteKey, bool useDeviceLanguage)
    {
        var language = useDeviceLanguage ? DeviceLanguage : null;
        return Translate(remoteKey, language) ?? Translate(defaultKey, language) ?? Translate(defaultKey, null) ?? "";
    }

    public static string GetLocalizedStringWithDefaultValue(string defaultKey, string defaultValue, string? remoteKey, bool useDeviceLanguage) =>
        GetLocalizedString(defaultKey, remoteKey, useDeviceLanguage) is { Length: > 0 } text && text != defaultKey ? text : defaultValue;

    /// <summary>"pt-BR", else "pt", else none.</summary>
    static string? DeviceLanguage
    {
        get
        {
            var code = LanguageCode.Get();
            var known = App.Current.Language.All.Select(language => language.Code).ToList();
            return known.Find(it => it == code) ?? known.Find(it => it == code.Split('-')[0]);
        }
    }

    static string? Translate(string? key, string? language) =>
        string.IsNullOrEmpty(key) || App.Current.Language.Translate(key, language) is not { Length: > 0 } text ? null : text;
}

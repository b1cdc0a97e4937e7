/*
 * Chooses the language at the first start and keeps the list of those on offer. Init must run
 * before Languages is used; it replaces an outdated code, builds the list, has it rebuilt when the
 * server's init call is handled, and sets the default at the first start. Changes made here go
 * through SetCurrentLanguageCode, which logs them and raises LanguageChanged. Codes from the
 * configuration or the device are first resolved to ones that can be shown.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Speaks the player's language from the first start on, and knows which languages to offer.</summary>
public sealed class LanguageSelector(Language language, IGameServer gameServer)
{
    /// <summary>
    /// This and the next are not language codes but words that the configuration may use in their
    /// place; ConvertLanguageCode resolves them.
    /// </summary>
    const string SystemLanguageCodeKey = "system";
    const string CurrentLanguageCodeKey = "current";
    const string FallbackLanguageCode = "en";

    const string CodeChineseSimplified = "zh-Hans";
    const string CodeChineseSimplifiedOld = "zh-CN";

    /// <summary>They stand in for every other region of their language.</summary>
    static readonly string[] CustomFallbackLanguages = [CodeChineseSimplified, "pt-BR"];

    /// <summary>
    /// Worked out at first use and then kept, so a language enabled later is not noticed.
    /// </summary>
    readonly Lazy<HashSet<string>> drawable = new(() => [.. language.All.Where(it => it.Enabled).Select(it => it.Code)]);

    public event Action<string>? LanguageChanged;

    /// <summary>In the order in which they are offered.</summary>
    public IReadOnlyList<string> Languages { get; private set; } = [];

    public string CurrentLanguageCode => language.Code;

    public void Init()
    {
        // Done before the list is built, because the list takes in the current code.
        if (CurrentLanguageCode == CodeChineseSimplifiedOld) SetCurrentLanguageCode(CodeChineseSimplified);
        Languages = GetSupportedLanguageCodes();
        gameServer.RegisterInitCallHandler(_ => Languages = GetSupportedLanguageCodes());
        if (SDK.Stats.FirstStartup) SetDefaultLanguage();
    }

    public void SetCurrentLanguageCode(string code)
    {
        var previous = CurrentLanguageCode;
        language.Code = code;
        TileGameAnalytics.LogSettingsChanged("language", code, previous, "Language_Menu");
        // At the first start listeners are told even when the chosen language is the one already
        // set.
        if (previous != code || SDK.Stats.FirstStartup) LanguageChanged?.Invoke(code);
    }

    /// <summary>Goes round in the languages that are offered.</summary>
    public void SwitchBetweenLanguages(int offset)
    {
        var index = Languages.ToList().IndexOf(CurrentLanguageCode);
        if (Languages.Count == 0) return;
        // A current language that is not on offer leads to the first one, whatever the offset.
        if (index < 0) SetCurrentLanguageCode(Languages[0]);
        else if (Languages.Count > 1) SetCurrentLanguageCode(Languages[(index + offset + Languages.Count) % Languages.Count]);
    }

    void SetDefaultLanguage() =>
        SetCurrentLanguageCode(ConvertToSupportedLanguage(ConvertLanguageCode(TileGameConfig.LocalizationsConfig.DefaultLanguage ?? SystemLanguageCodeKey)));

    List<string> GetSupportedLanguageCodes()
    {
        // Without a configured list the device's language comes first, then the current one, then
        // the rest by code.
        var wanted = TileGameConfig.LocalizationsConfig.LanguagesInPopup is { Count: > 0 } chosen
            ? chosen
            : [SystemLanguageCodeKey, CurrentLanguageCodeKey, .. drawable.Value.Order(StringComparer.Ordinal)];
        var codes = wanted.Select(ConvertLanguageCode).ToList();
        if (!codes.Contains(CurrentLanguageCode)) codes.Insert(0, CurrentLanguageCode);
        // Of equal codes the first keeps its place, so naming the system or current language early
        // does not list it twice. The current language too is dropped if it is not supported.
        return [.. codes.Distinct(StringComparer.OrdinalIgnoreCase).Where(IsLanguageCodeSupported)];
    }

    string ConvertLanguageCode(string code) => code switch
    {
        SystemLanguageCodeKey => ConvertToSupportedLanguage(LanguageCode.Get()),
        CurrentLanguageCodeKey => CurrentLanguageCode,
        _ => code,
    };

    /// <summary>
    /// Tries the code itself, then its root, then English. If "pt-PT" is not supported, its root
    /// gives "pt-BR"; "de-AT" gives "de".
    /// </summary>
    string ConvertToSupportedLanguage(string code) =>
        IsLanguageCodeSupported(code) ? code
        : IsLanguageCodeSupported(GetRootCode(code)) ? GetRootCode(code)
        : FallbackLanguageCode;

    static string GetRootCode(string code)
    {
        var root = code.Split('-')[0];
        // A root listed among the custom fallbacks yields that regional code, as "zh" gives
        // "zh-Hans"; others stay bare.
        return Array.Find(CustomFallbackLanguages, it => it.StartsWith(root, StringComparison.Ordinal)) ?? root;
    }

    /// <summary>It has a name, a flag, and letters that can be drawn here.</summary>
    bool IsLanguageCodeSupported(string code) =>
        !string.IsNullOrEmpty(language.Translate("change_language/language_name", code, fallBack: false))
        && language.Translate("change_language/language_flag", code, fallBack: false) is { Length: > 0 } flag
        && language.Picture(flag) != null
        && drawable.Value.Contains(code);
}

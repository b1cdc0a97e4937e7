using System.Globalization;
using Engine;

namespace Halvark;

/// <summary>The language of the device, which need not be the game's.</summary>
public static class LanguageCode
{
    public static string Get()
    {
        var locale = Locale();
        if (locale.Split('-') is [var language, var script, _, ..]) return $"{language}-{script}";
        if (!locale.StartsWith("zh", StringComparison.Ordinal)) return locale;

        // A region alone does not tell which script the player reads.
        return SystemScript() ?? locale;
    }

    static string Locale()
    {
        try
        {
            return Plugins.Call<string>("com.halvark.languageCode.LanguageCode", "getDefaultLocale") ?? "en-US";
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return "en-US";
        }
    }

    static string? SystemScript()
    {
        for (var culture = CultureInfo.CurrentUICulture; culture.Name != ""; culture = culture.Parent)
        {
            if (culture.Name is "zh-Hans" or "zh-Hant") return culture.Name;
        }

        return null;
    }
}

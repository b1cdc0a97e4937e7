using Engine;

namespace Halvark.TechArt;

public static class LocalizationUtils
{
    /// <summary>The translation of the key, or the fallback where there is no key.</summary>
    public static string GetLocalizedText(string? key, string fallback) =>
        string.IsNullOrEmpty(key) ? fallback : App.Current.Language.Translate(key) ?? "";
}

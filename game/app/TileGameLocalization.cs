using Engine;

namespace Tiles;

/// <summary>Texts whose term comes from the server, with one of the game's own behind it.</summary>
public static class TileGameLocalization
{
    public static string? GetTranslationWithFallbackKey(string mainKey, string fallbackKey)
    {
        var language = App.Current.Language;
        return language.Translate(mainKey) ?? language.Translate(fallbackKey);
    }

    public static string GetRelevantKey(string? mainKey, string fallbackKey) =>
        mainKey != null && App.Current.Language.Translate(mainKey) != null ? mainKey : fallbackKey;
}

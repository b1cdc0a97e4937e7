/*
 * Resolves each chapter to a ThemeAsset and remembers the answer by chapter id, so later calls
 * return the same one. A theme is sought by name among the built-in and already loaded ones, then
 * in the bundle cache. A chapter whose named theme is not found gets a built-in one and joins
 * chaptersMissingThemes. CheckNewThemesLoaded searches for those again and replaces the remembered
 * answers.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Finds the look of each chapter: built in, downloaded, or some other one until its own arrives.</summary>
public sealed class AssetBundlesThemeAssetsProvider(
    ThemeAssetsContainer themeAssetsContainer,
    ITileGameChapterLevelManager chapterLevelManager,
    AssetBundleManager assetBundleManager) : IThemeAssetsProvider
{
    readonly Dictionary<int, ThemeAsset> chapterThemesMap = [];
    readonly Dictionary<string, ThemeAsset> loadedThemeAssets = themeAssetsContainer.FallbackThemeAssets.ToDictionary(theme => theme.Name);
    readonly List<TileGameChapterConfig> chaptersMissingThemes = [];

    public ThemeAsset GetThemeForChapter(TileGameChapterConfig chapterConfig)
    {
        if (chapterThemesMap.TryGetValue(chapterConfig.Id, out var known)) return known;
        var name = chapterConfig.Config?.Theme;
        if (Find(name) is { } theme) return chapterThemesMap[chapterConfig.Id] = theme;

        Log.Warning($"Could not find cached asset bundle for chapter {chapterConfig.Id}! Will use one of built-in themes.");
        if (!string.IsNullOrEmpty(name)) chaptersMissingThemes.Add(chapterConfig);
        var builtIn = themeAssetsContainer.FallbackThemeAssets;
        var index = chapterLevelManager.ChaptersConfig?.Chapters?.IndexOf(chapterConfig) ?? 0;
        return chapterThemesMap[chapterConfig.Id] = builtIn[Math.Abs(index % builtIn.Count)];
    }

    /// <summary>
    /// The predicate does the work as well as the test: it swaps the theme in, and its true takes
    /// the chapter off the list.
    /// </summary>
    public bool CheckNewThemesLoaded() => chaptersMissingThemes.RemoveAll(chapter =>
    {
        var name = chapter.Config?.Theme;
        if (Find(name) is not { } theme) return false;
        chapterThemesMap[chapter.Id] = theme;
        Log.Info($"New cached asset bundle for theme {name} detected! The theme assets will be replaced.");
        return true;
    }) > 0;

    ThemeAsset? Find(string? name)
    {
        if (string.IsNullOrEmpty(name)) return null;
        if (loadedThemeAssets.TryGetValue(name, out var loaded)) return loaded;
        if (!assetBundleManager.IsBundleCached(name)) return null;
        var theme = assetBundleManager.LoadCachedAssetBundle(name)?.Find<ThemeAsset>(ThemeAsset.AssetName);
        if (theme == null) return null;
        // Only a valid theme is remembered, so one that fails is loaded and checked again at the
        // next search.
        if (theme.IsValid()) return loadedThemeAssets[name] = theme;
        Log.Error($"The theme of {name} cannot be used: {string.Join(' ', theme.GetErrors())}");
        return null;
    }
}

using Engine;
using Halvark;

namespace Tiles;

/// <summary>Downloads the looks of the player's chapter, of those before it and of some that come next.</summary>
public sealed class ProgressionMapAssetBundles
{
    readonly ITileGameChapterLevelManager chapterLevelManager;
    readonly AssetBundleManager assetBundleManager;

    public ProgressionMapAssetBundles(ITileGameChapterLevelManager chapterLevelManager, Records records, AssetBundleManager assetBundleManager)
    {
        (this.chapterLevelManager, this.assetBundleManager) = (chapterLevelManager, assetBundleManager);
        chapterLevelManager.ChaptersConfigLoaded += () => EnsureNeededBundlesLoaded(records.MaxMapLevelUnlocked);
        records.MaxLevelNumberWonChanged += (_, _) => EnsureNeededBundlesLoaded(records.MaxMapLevelUnlocked);
    }

    /// <summary>Raised when every download that was started has ended.</summary>
    public event Action? AssetBundlesUpdated;

    public void EnsureNeededBundlesLoaded(int levelNumber) => Load(levelNumber).Forget();

    async Task Load(int levelNumber)
    {
        if (chapterLevelManager.ChaptersConfig is not { Chapters: { } chapters } config) return;
        var last = config.GetChapterIndexForLevel(levelNumber) + TileGameConfig.MapConfig.ThemesToDownloadAhead;

        // The server offers no bundles for the looks that are part of the game.
        var missing = chapters.Take(last + 1).Select(chapter => chapter.Config?.Theme).OfType<string>()
            .Where(theme => assetBundleManager.HasBundle(theme) && !assetBundleManager.IsBundleCached(theme));
        await Task.WhenAll(missing.ToList().Select(assetBundleManager.LoadAssetBundle));
        AssetBundlesUpdated?.Invoke();
    }
}

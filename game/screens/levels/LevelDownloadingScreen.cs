/*
 * Shows a waiting notice and calls Leave as soon as the chapters' configuration has loaded. Inject
 * subscribes to that event and picks the text, and OnClose unsubscribes.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Asks for patience until further levels have arrived.</summary>
public sealed class LevelDownloadingScreen : UIScreen<EmptyIntent>
{
    public static readonly Template<LevelDownloadingScreen> Template = new(screen =>
        PopupFrame.BuildNotice(screen, "level_download/title", screen.text = new() { Term = "LevelDownloadIncompleteText" }));

    LocalisedLabel text = null!;
    ITileGameChapterLevelManager chapterLevelManager = null!;

    /// <summary>
    /// Template assigns text, so the tree must be built before this runs.
    /// </summary>
    public void Inject(ITileGameChapterLevelManager chapterLevelManager, TileGameChapterLevelManagerHelper chapterLevelManagerHelper)
    {
        this.chapterLevelManager = chapterLevelManager;
        chapterLevelManager.ChaptersConfigLoaded += Leave;

        // Without chapters all levels count as passed, too.
        if (chapterLevelManager.ChaptersConfig != null && chapterLevelManagerHelper.AllLevelsPassed) text.Term = "LevelDownloadFinalLevel";
    }

    public override void OnClose()
    {
        base.OnClose();
        // Otherwise the manager would keep a reference to the closed screen and call Leave on it.
        chapterLevelManager.ChaptersConfigLoaded -= Leave;
    }
}

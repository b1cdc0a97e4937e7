/*
 * Gives a chapter its level range through the base class, then validates its settings if it has
 * any, each time it is initialized.
 */
using Tiles.ChapterManagement;

namespace Tiles;

public sealed class TileGameChapterConfig : ChapterConfig<TileGameSpecificChapterConfig>
{
    public override void Initialize(int levelStartChapter)
    {
        base.Initialize(levelStartChapter);
        Config?.Validate(dryRun: false);
    }
}

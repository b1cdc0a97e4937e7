using Tiles.ChapterManagement;

namespace Tiles;

public sealed class TileGameChaptersConfig : ChaptersConfig<TileGameChapterConfig, TileGameSpecificChapterConfig>
{
    /// <summary>The first chapter with this theme, or -1.</summary>
    public int GetChapterIndexForTheme(string? theme) => Chapters!.FindIndex(chapter => chapter.Config?.Theme == theme);
}

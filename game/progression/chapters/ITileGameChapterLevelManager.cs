using Halvark;

namespace Tiles;

public interface ITileGameChapterLevelManager
{
    event Action? ChaptersConfigLoaded;

    string? ChaptersConfigUrl { get; set; }

    int DownloadTillLevelNumber { get; set; }

    /// <summary>-1 while there is no configuration.</summary>
    int ChaptersConfigId { get; }

    IFileDownloader FileDownloader { get; }

    TileGameChaptersConfig? ChaptersConfig { get; }

    Task Update();

    LevelConfig? GetLevelConfig(int levelNumber);

    /// <summary>The level with this number that comes with the game.</summary>
    LevelConfig? GetBuiltInLevelConfig(int levelNumber);

    /// <summary>Whether some chapter has the level; its pack may still have to be downloaded.</summary>
    bool DoesLevelExist(int levelNumber);

    IReadOnlyList<LevelWithRewards> GetLevelsWithRewards();

    void ResolveCurrentConfig();
}

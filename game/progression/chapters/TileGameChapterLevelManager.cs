/*
 * Binds the generic chapter level manager to this game's level and chapter types. It adds the
 * check that the base class runs on a downloaded pack before recording its hash, and a scan of the
 * stored packs for levels with rewards. Both rely on a pack file holding one level a line, the
 * first line being level From.
 */
using Engine;
using Halvark;
using Tiles.ChapterManagement;

namespace Tiles;

public sealed class TileGameChapterLevelManager(IFileDownloader fileDownloader)
    : ChapterLevelManager<LevelConfig, TileGameChapterConfig, TileGameSpecificChapterConfig, TileGameChaptersConfig>(fileDownloader),
        ITileGameChapterLevelManager
{
    public int ChaptersConfigId => ChaptersConfig?.Id ?? -1;

    public void ResolveCurrentConfig() => ResolveChapterConfig();

    /// <summary>All levels whose records carry rewards, as far as their packs are there.</summary>
    public IReadOnlyList<LevelWithRewards> GetLevelsWithRewards()
    {
        var levels = new List<LevelWithRewards>();
        foreach (var pack in ChaptersConfig?.LevelPackConfigs ?? [])
        {
            var path = GetStoredPath(pack);
            try
            {
                // A pack that gives no lines ends the whole scan, so the packs after it are not
                // listed either.
                if (App.Current.Files.Read(path, File.ReadAllLines) is not { } lines) break;
                var levelNumber = pack.From;
                // For levels 21 to 40 this takes 20 lines; lines beyond the range are ignored.
                foreach (var line in lines.Take(pack.To - pack.From + 1))
                {
                    if (JSON.Deserialize<LevelConfig>(line) is { HasRewards: true }) levels.Add(new(levelNumber, IsChapterReward: false));
                    // Counts lines without rewards too, or the later numbers would shift.
                    levelNumber++;
                }
            }
            catch (Exception e)
            {
                // A line that throws costs the rest of its pack. Levels already found stay, and
                // the scan goes on with the next pack.
                Log.Exception(e);
            }
        }

        return levels;
    }

    /// <summary>
    /// Returning false makes the base class stop the update, so a new configuration that needs this
    /// pack does not take effect yet.
    /// </summary>
    protected override bool IsLevelPackValid(string filePath, LevelPackConfig config)
    {
        if (!File.Exists(filePath))
        {
            Log.Exception(new FileNotFoundException($"There is no file for {config}", filePath));
            return false;
        }

        if (HasAllLevels(filePath, config)) return true;
        FileDownloader.Discard(filePath, "LevelPack");
        return false;
    }

    static bool HasAllLevels(string filePath, LevelPackConfig config)
    {
        try
        {
            // Null content is read as empty text and then fails as a pack with 0 levels.
            using var reader = new StringReader(App.Current.Files.Read(filePath) ?? "");
            // At least one line must parse, even if the range is empty or reversed. Lines after
            // the range are not looked at.
            for (var i = 0; i < Math.Max(config.To - config.From + 1, 1); i++)
            {
                var line = reader.ReadLine() ?? throw new EndOfStreamException($"There are only {i} levels in {config} at {filePath}");
                if (JSON.Deserialize<LevelConfig>(line) == null)
                    throw new InvalidDataException($"Can't parse LevelData in line {i} in {config} at {filePath}");
            }

            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return false;
        }
    }
}

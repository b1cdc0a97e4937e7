/*
 * Gives testers the win rate that the usage strategy computes for the level now in the game model,
 * as text.
 */
using System.Globalization;
using Engine;

namespace Tiles;

public sealed class DdaCheats(UsageDdaStrategy usageDdaStrategy, ITileGameChapterLevelManager chapterLevelManager, IGameModel gameModel)
{
    readonly PreferenceValueBool enableGameScreenTrueWinRate = new("EnableDebugTrueWinRate");

    /// <summary>Whether the game screen shows how likely the player would win without help.</summary>
    public bool EnableGameScreenTrueWinRate { get => enableGameScreenTrueWinRate; set => enableGameScreenTrueWinRate.Value = value; }

    /// <summary>
    /// Needs a usage-based config for the level and a supported flow and level type, else it logs a
    /// warning and returns "Invalid". The calculation is not a plain read: it refills the shared
    /// DdaBasedOnUsageState and may create empty journal entries.
    /// </summary>
    public string GetTrueWinRateText()
    {
        if (chapterLevelManager.ChaptersConfig?.GetChapter(gameModel.LevelNumber)?.Config?.DdaBasedOnUsageConfig is not { } config)
            return Invalid("DDA schema is null and/or not based on usage!");

        var flow = gameModel.TypeFlowHelper?.GameTypeFlow;
        if (!DdaHelper.IsLevelSupportedDdaFlow(flow, gameModel.Game?.LevelType)) return Invalid($"No level usage journal for game flow type {flow}");
        // The invariant culture keeps the decimal point in every locale, as in 62.50%.
        return string.Create(CultureInfo.InvariantCulture, $"TrueWinRate: {usageDdaStrategy.GetTrueWinRate(config, gameModel.LevelNumber):0.00}%");
    }

    static string Invalid(string reason)
    {
        Log.Warning(reason);
        return "Invalid";
    }
}

/*
 * Writes out, as formulas with their numbers filled in, how the usage of help in recent levels
 * became the pain and the win rate of the running one. The results are read from the DDA state and
 * not computed again here, so the tab shows what the game itself holds. Below them come the tile
 * icon counts before and after the adjustment.
 */
using System.Globalization;
using Engine;
using Halvark.UI.DebugElements;
using Tiles.ChapterManagement;
using Label = Halvark.UI.DebugElements.Label;

namespace Tiles;

/// <summary>Explains how the running level was made as hard as it is.</summary>
public sealed class DebugViewDdaModel(
    IGameModel gameModel, DebugHelper debugHelper, ITileGameChapterLevelManager chapterLevelManager, DdaBasedOnUsageState ddaState) : IDebugViewModel
{
    public DebugViewTabOrder TabOrder => DebugViewTabOrder.Dda;

    public bool IsOnlyDebugMode => true;

    public string TabName => "DDA";

    /// <summary>
    /// A missing type helper is not a daily challenge, so the tab stays visible then.
    /// </summary>
    public bool ShouldShow => gameModel.Level != null && gameModel.TypeHelper?.GameType != GameType.DailyChallenge;

    public IReadOnlyList<IElementModel> GetView() =>
    [
        .. GetDdaBasedOnUsageBreakdown(gameModel.LevelNumber),
        Lines.Fact("Total amount of tile icons pre-DDA: {0}", gameModel.Level?.TileIcons.Count),
        .. gameModel.Game is { } game
            ? [Lines.Fact("Total amount of tile icons post-DDA: {0}", gameModel.GetGameStateData().TileIconsCount), .. debugHelper.GetTileIconsBreakdown(game.Board.InitialTileIcons)]
            : Array.Empty<IElementModel>(),
    ];

    static string GetLevelUsageString(int levelNumber, DdaBasedOnUsageConfig config, LevelUsageData usage, float levelUsage) => string.Create(
        CultureInfo.InvariantCulture,
        $"levelUsage ({levelNumber}) = {usage.RetryUsage} (rt) * {config.RetryWeight} (wrt)"
        + $" + {usage.UndoUsage} (pu) * {config.PowerUpUndoWeight} (wu)"
        + $" + {usage.MagicMatchUsage} (pm) * {config.PowerUpMagicMatchWeight} (wm)"
        + $" + {usage.ShuffleUsage} (ps) * {config.PowerUpShuffleWeight} (ws)"
        + $" + {usage.RevivesUsage} (rv) * {config.ReviveWeight} (wrv)"
        + $" = {levelUsage}");

    /// <summary>
    /// The current level and earlier ones have caps of their own. With a cap of 4, a usage of 3
    /// gives 0.75, and a usage of 6 is cut to 1.
    /// </summary>
    static string GetLevelPainString(int levelNumber, int currentLevelNumber, DdaBasedOnUsageConfig config, float levelUsage, float levelPain) => string.Create(
        CultureInfo.InvariantCulture,
        $"levelPain ({levelNumber}) = min({levelUsage}/{(levelNumber == currentLevelNumber ? config.MaxLevelUsageCurrent : config.MaxLevelUsagePrev)}, 1) = {levelPain}");

    List<IElementModel> GetDdaBasedOnUsageBreakdown(int currentLevelNumber)
    {
        if (chapterLevelManager.ChaptersConfig?.GetChapter(currentLevelNumber)?.Config?.DdaBasedOnUsageConfig is not { } config)
        {
            Log.Warning("Dda config is null");
            return [];
        }

        var lowest = ddaState.ShouldAccountForPastLevels ? currentLevelNumber - config.MaxLevelUsagePrev : currentLevelNumber;
        // Kept apart so that the usage lines stand together above the pain lines.
        var (usages, pains) = (new List<Label>(), new List<Label>());
        // Newest level first; when past levels do not count, the loop runs once.
        for (var number = currentLevelNumber; number >= lowest; number--)
        {
            // A level without a recorded state leaves no line.
            if (!ddaState.LevelDdaStates.TryGetValue(number, out var state)) continue;
            usages.Add(Lines.Text(GetLevelUsageString(number, config, state.LevelUsageData, state.LevelUsage)));
            pains.Add(Lines.Text(GetLevelPainString(number, currentLevelNumber, config, state.LevelUsage, state.Pain)));
        }

        List<IElementModel> lines = [.. usages, Lines.Gap, .. pains, Lines.Gap];
        var (past, current, total) = (ddaState.PastPain, ddaState.CurrentPain, ddaState.TotalPain);
        var levels = ddaState.LevelDdaStates.Keys;
        if (ddaState.ShouldAccountForPastLevels) Add($"pastPain = 1/{levels.Count} * ({string.Join(" + ", levels)}) = {past}");
        // With a past pain of 0.2 and a current one of 0.5, this reads 0.2 + 0.8 * 0.5 = 0.6,
        // which leaves a win rate of 40% in the next line.
        Add($"totalPain = {past} + (1 - {past}) * {current} = {total}");
        Add($"trueWinRate = (1 - {total}) * 100% = {ddaState.TrueWinRate}");
        return lines;

        // Taking a FormattableString delays the formatting, so the numbers get a decimal point in
        // every locale. A string parameter would have been formatted by the current culture
        // already.
        void Add(FormattableString formula) => lines.Add(Lines.Text(formula.ToString(CultureInfo.InvariantCulture)));
    }
}

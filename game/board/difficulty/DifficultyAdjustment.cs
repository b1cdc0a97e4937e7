/*
 * Runs the strategies one after another over a new layout, then caps its icon types at the number
 * of pictures there are. The strategies change the same layout, so a later one starts from the
 * count that an earlier one left.
 */
using Engine;

namespace Tiles;

public sealed class DifficultyAdjustment(IDdaStrategy[] ddaStrategies, IGameModel gameModel) : IDifficultyAdjustment
{
    /// <summary>
    /// Both counts keep their old values when a tutorial or an unsupported level passes through.
    /// </summary>
    public int TileIconsCountDefault { get; private set; }
    public int TileIconsCountAdjusted { get; private set; }

    public void AdjustDifficulty(LevelLayout levelLayout, NewGameParams gameParams)
    {
        if (levelLayout.IsTutorial || !DdaHelper.IsLevelSupportedDdaFlow(gameModel.TypeFlowHelper?.GameTypeFlow, gameModel.Level?.Type))
        {
            LimitToPictures(levelLayout);
            return;
        }
        TileIconsCountDefault = levelLayout.TileIcons.Count;
        foreach (var strategy in ddaStrategies) strategy.AdjustDifficulty(levelLayout, gameParams);
        // Must follow the strategies, since they may raise the count above the number of pictures.
        LimitToPictures(levelLayout);
        TileIconsCountAdjusted = levelLayout.TileIcons.Count;
    }

    /// <summary>
    /// Needs a type helper in the game model, for tutorials too.
    /// </summary>
    void LimitToPictures(LevelLayout levelLayout)
    {
        var iconsCount = gameModel.TypeHelper!.TileIconCountProvider.IconsCount;
        if (iconsCount >= levelLayout.TileIcons.Count) return;
        Log.Exception(new InvalidDataException("Tile icons count is bigger than icons count"));
        LevelLayoutTileCountAdjuster.SetTileIconsCount(levelLayout, iconsCount);
    }
}

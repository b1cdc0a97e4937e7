/*
 * Makes a layout with the inner factory, then lets the difficulty adjustment change that same
 * object in place before it is returned.
 */
using Engine;

namespace Tiles;

public sealed class LevelLayoutFactoryWithDiffAdjustment(
    IFactory<Level, LevelLayout> levelLayoutFactory,
    IDifficultyAdjustment difficultyAdjustment) : IFactory<Level, NewGameParams, LevelLayout>
{
    public LevelLayout Create(Level level, NewGameParams gameParams)
    {
        var layout = levelLayoutFactory.Create(level);
        difficultyAdjustment.AdjustDifficulty(layout, gameParams);
        return layout;
    }
}

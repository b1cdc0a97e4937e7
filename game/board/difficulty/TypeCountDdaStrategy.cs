namespace Tiles;

/// <summary>Gives every level the same number of icon types.</summary>
public sealed class TypeCountDdaStrategy(int typeCount = 3) : IDdaStrategy
{
    public void AdjustDifficulty(LevelLayout levelLayout, NewGameParams gameParams) =>
        LevelLayoutTileCountAdjuster.SetTileIconsCount(levelLayout, typeCount);
}

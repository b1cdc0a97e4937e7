namespace Tiles;

/// <summary>Makes levels easier or harder before they are dealt, by the number of different icons.</summary>
public interface IDifficultyAdjustment
{
    /// <summary>The icon types of the last adjusted level as it was made.</summary>
    int TileIconsCountDefault { get; }

    /// <summary>Its icon types as they were dealt.</summary>
    int TileIconsCountAdjusted { get; }

    void AdjustDifficulty(LevelLayout levelLayout, NewGameParams gameParams);
}

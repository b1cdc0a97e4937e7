namespace Tiles;

/// <summary>One way to decide how many icon types a layout gets.</summary>
public interface IDdaStrategy
{
    void AdjustDifficulty(LevelLayout levelLayout, NewGameParams gameParams);
}

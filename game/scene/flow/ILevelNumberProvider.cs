namespace Tiles;

/// <summary>Which level a flow plays next.</summary>
public interface ILevelNumberProvider
{
    int CurrentLevelNumber { get; }

    int GetNextLevelNumber(int levelNumber);
}

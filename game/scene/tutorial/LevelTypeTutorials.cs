namespace Tiles;

/// <summary>Explains the first level of each special kind before play goes on.</summary>
public sealed class LevelTypeTutorials(IGameModel gameModel, ILevelTypeTutorial[] tutorials, int order) : IOverlayFlow
{
    public int Order => order;

    public Task DisplayFlow() => Array.Find(tutorials, tutorial => tutorial.LevelType == gameModel.Level?.Type)?.TryShow() ?? Task.CompletedTask;
}

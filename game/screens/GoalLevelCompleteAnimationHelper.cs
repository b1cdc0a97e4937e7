namespace Tiles;

/// <summary>Celebrates the goals of a won level. There is nothing to be seen of them yet.</summary>
public sealed class GoalLevelCompleteAnimationHelper
{
    public Task DoLevelCompleteAnimation() => Task.CompletedTask;
}

/*
 * Celebrates all goals together in three steps: wait until each one shows its check, start the
 * clear animation on all, and wait until all have ended. SetupGoalViewModels has to come first,
 * since with the initial empty list the animation finishes at once.
 */
namespace Tiles;

/// <summary>Celebrates the goals of a won level.</summary>
public sealed class GoalLevelCompleteAnimationHelper
{
    IReadOnlyList<GoalViewModel> goalViewModels = [];

    public void SetupGoalViewModels(IReadOnlyList<GoalViewModel> models) => goalViewModels = models;

    public async Task DoLevelCompleteAnimation()
    {
        // The views can play Clear only from their Checked state, hence the wait before the start.
        await Task.WhenAll(goalViewModels.Select(model => model.OnGoalViewCheckAnimationEnd()));
        foreach (var model in goalViewModels) model.LevelCompletionAnimation();
        await Task.WhenAll(goalViewModels.Select(model => model.OnLevelCompleteAnimEnd()));
    }
}

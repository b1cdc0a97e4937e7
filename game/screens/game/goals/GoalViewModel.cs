using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Tells the view of a goal when something flies to it.</summary>
public sealed class GoalViewModel
{
    IReadOnlyList<Vector3> tilesPositions = [];

    public GoalViewModel(Goal goal, Sprite? iconTexture, IGameModel gameModel, TileGamePresenter tileGamePresenter, GameEvents gameEvents)
    {
        (Goal, IconTexture) = (goal, iconTexture);
        gameModel.Game!.Hand.TilesMatched += tiles =>
        {
            if (tiles[0].TileIcon == goal.TileIcon) tilesPositions = [.. tiles.Select(tileGamePresenter.GetTilePositionFromHandView)];
        };
        tileGamePresenter.MatchAnimationCompleted += tile =>
        {
            if (tile.TileIcon == goal.TileIcon) StartTrailAnimation?.Invoke(tilesPositions);
        };
        gameEvents.TileCollectedByDestruction += tile =>
        {
            if (tile.TileIcon == goal.TileIcon) StartTrailAnimation?.Invoke([tileGamePresenter.GetTilePositionFromBoardView(tile)]);
        };
    }

    /// <summary>From where the trails start.</summary>
    public event Action<IReadOnlyList<Vector3>>? StartTrailAnimation;

    public event Action? StartLevelCompleteAnimation;

    public event Func<Task>? WaitForCheckedAnimationEnd;

    public event Func<Task>? WaitForLevelCompleteAnimationEnd;

    public Goal Goal { get; }

    public Sprite? IconTexture { get; }

    public void LevelCompletionAnimation() => StartLevelCompleteAnimation?.Invoke();

    public Task OnGoalViewCheckAnimationEnd() => All(WaitForCheckedAnimationEnd);

    public Task OnLevelCompleteAnimEnd() => All(WaitForLevelCompleteAnimationEnd);

    static Task All(Func<Task>? waits)
    {
        var tasks = new List<Task>();
        foreach (var wait in Delegate.EnumerateInvocationList(waits)) tasks.Add(wait());
        return Task.WhenAll(tasks);
    }
}

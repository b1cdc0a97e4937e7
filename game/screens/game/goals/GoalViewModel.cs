/*
 * Turns what happens in hand and board into trails for one goal. A match in the hand takes two
 * steps: TilesMatched stores where the tiles are, and MatchAnimationCompleted sends the trails
 * from there; a destroyed tile sends its single trail at once. The wait events run the other way,
 * as the view hands back tasks for the caller to await. The constructor subscribes to three
 * sources, so Dispose must be called to let go of them.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Tells the view of a goal when something flies to it, as long as its game is on the screen.</summary>
public sealed class GoalViewModel : IDisposable
{
    readonly IHand hand;
    readonly TileGamePresenter tileGamePresenter;
    readonly GameEvents gameEvents;
    /// <summary>
    /// Holds the last match of this goal's icon until its animation completes; the next such match
    /// replaces it.
    /// </summary>
    IReadOnlyList<Vector3> tilesPositions = [];

    public GoalViewModel(Goal goal, Sprite? iconTexture, IGameModel gameModel, TileGamePresenter tileGamePresenter, GameEvents gameEvents)
    {
        (Goal, IconTexture) = (goal, iconTexture);
        (hand, this.tileGamePresenter, this.gameEvents) = (gameModel.Game!.Hand, tileGamePresenter, gameEvents);
        hand.TilesMatched += OnTilesMatched;
        tileGamePresenter.MatchAnimationCompleted += OnMatchAnimationCompleted;
        gameEvents.TileCollectedByDestruction += OnTileCollectedByDestruction;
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

    public void Dispose()
    {
        hand.TilesMatched -= OnTilesMatched;
        tileGamePresenter.MatchAnimationCompleted -= OnMatchAnimationCompleted;
        gameEvents.TileCollectedByDestruction -= OnTileCollectedByDestruction;
    }

    /// <summary>
    /// Invoking the event directly would return only the last handler's task, so each handler is
    /// called by itself and all tasks are awaited together. Without handlers the list is empty and
    /// the result is complete at once.
    /// </summary>
    static Task All(Func<Task>? waits)
    {
        var tasks = new List<Task>();
        foreach (var wait in Delegate.EnumerateInvocationList(waits)) tasks.Add(wait());
        return Task.WhenAll(tasks);
    }

    void OnTilesMatched(Tile[] tiles)
    {
        // The first tile stands for the whole match, so the array must not be empty.
        if (tiles[0].TileIcon == Goal.TileIcon) tilesPositions = [.. tiles.Select(tileGamePresenter.GetTilePositionFromHandView)];
    }

    void OnMatchAnimationCompleted(Tile tile)
    {
        // Uses the positions stored earlier, not the place of the tile given here.
        if (tile.TileIcon == Goal.TileIcon) StartTrailAnimation?.Invoke(tilesPositions);
    }

    void OnTileCollectedByDestruction(Tile tile)
    {
        if (tile.TileIcon == Goal.TileIcon) StartTrailAnimation?.Invoke([tileGamePresenter.GetTilePositionFromBoardView(tile)]);
    }
}

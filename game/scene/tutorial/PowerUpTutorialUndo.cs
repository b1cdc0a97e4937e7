/*
 * Adds a step to the power-up lesson: one random selectable tile is lit, unblocked and pointed at,
 * and the base flow frees the power-up only after that tile has landed in the hand. Both waits end
 * with the base class's token when the game is left.
 */
using Engine;

namespace Tiles;

/// <summary>First a tile has to lie in the hand, so that there is something to take back.</summary>
public sealed class PowerUpTutorialUndo(
    PowerUpTutorialServices services, GameEvents gameEvents, AppEvents appEvents, Container container, Random random, string type, string analyticsScreenName, string hintLocalizationKey)
    : PowerUpTutorial(services, type, analyticsScreenName, hintLocalizationKey)
{
    protected override async Task Practise(PowerUpUnlockScreen screen)
    {
        var selectable = Game.Board.IterateFromTopToBottom(tile => tile.IsSelectable).ToArray();
        if (selectable.Length == 0) return;
        var tile = selectable[random.Next(selectable.Length)];
        var pointer = container.Instantiate(TutorialPointer.Template, screen.Object);
        tile.IsDarkened = false;
        // The base flow blocked the tiles under this same reason, so only this one can now be
        // moved.
        tile.Unblock(BlockReason);
        pointer.MoveToTile(tile);
        pointer.SetActive(true);
        await appEvents.NextTileMovedToHand(Left);
        pointer.SetActive(false);
        LogStep();
        // The move has only begun; the lesson goes on when its animation is complete.
        await TileArrivedInHand();
        pointer.Object.Destroy();
        tile.IsDarkened = true;
    }

    async Task TileArrivedInHand()
    {
        var arrived = new TaskCompletionSource();
        gameEvents.TileAnimationCompleteMoveToHand += OnArrived;
        try
        {
            await arrived.Task.WaitAsync(Left);
        }
        finally
        {
            gameEvents.TileAnimationCompleteMoveToHand -= OnArrived;
        }

        // Does not check which tile arrived, as just one was unblocked.
        void OnArrived(Tile tile) => arrived.TrySetResult();
    }
}

/*
 * Carries news of a game between those who raise it and those who react, so neither side needs to
 * know the other. C# lets only the declaring class raise an event, hence each event has an Invoke
 * method that passes its arguments on and does nothing without subscribers. Handlers run one after
 * another on the caller's thread before the Invoke method returns, and one that throws keeps the
 * later ones from running. BoosterApplied differs: its handlers return tasks, and its raiser can
 * await them all.
 */
namespace Tiles;

/// <summary>What happens in the games of a scene.</summary>
public sealed class GameEvents
{
    /// <summary>A handler that the raiser waits for.</summary>
    public delegate Task AsyncHandler<T>(T argument);

    public event Action<IGame>? BoardRegenerated;
    public event Action<IGame>? BoardTeleporting;
    /// <summary>
    /// The argument is part of the message: a handler must read it and not take the event itself
    /// for an end.
    /// </summary>
    public event Action<bool>? GameFinished;
    public event Action<GameCompletionResult>? GameFinishedCompletely;
    public event Action? ReviverUsed;
    public event Action<int>? TilesMatched;
    /// <summary>
    /// HeadlessGame raises this while the tile is still on the board and removes it right after, so
    /// handlers can still look at its surroundings there.
    /// </summary>
    public event Action<Tile>? TileSelectedToDestroy;
    public event Action<Tile>? TileCollectedByDestruction;
    public event Action<Tile, bool>? TilePointerDownChanged;
    public event Action<float>? ProgressChanged;
    public event Action<Tile>? TileAnimationCompletedMatch;
    public event Action<Tile>? TileAnimationMidShuffle;
    public event Action<Tile>? TileAnimationCompleteShuffle;
    public event Action<Tile>? TileAnimationCompleteMoveToBoard;
    public event Action? TileAnimationCompleteMoveToGoldenTilesCounter;
    public event Action<Tile>? TileAnimationCompleteMoveToHand;
    public event Action? TileAnimationCompleteTeleporting;
    public event Action? GameModelInitialized;
    /// <summary>
    /// HeadlessGame only notes this in a flag; the tiles are reported as shuffled later, in
    /// CompleteAnimations.
    /// </summary>
    public event Action? BoardShuffling;
    public event AsyncHandler<string>? BoosterApplied;
    public event Action? CloseCoinsForWinsScreen;
    public event Action? CloseCoinsForWinsScreenWithMultiplier;

    public void InvokeBoardRegenerated(IGame game) => BoardRegenerated?.Invoke(game);
    public void InvokeBoardTeleporting(IGame game) => BoardTeleporting?.Invoke(game);
    public void InvokeGameFinished(bool isFinished) => GameFinished?.Invoke(isFinished);
    public void InvokeGameFinishedCompletely(GameCompletionResult result) => GameFinishedCompletely?.Invoke(result);
    public void InvokeReviverUsed() => ReviverUsed?.Invoke();
    public void InvokeTilesMatched(int tileIcon) => TilesMatched?.Invoke(tileIcon);
    public void InvokeTileSelectedToDestroy(Tile tile) => TileSelectedToDestroy?.Invoke(tile);
    public void InvokeTileCollectedByDestruction(Tile tile) => TileCollectedByDestruction?.Invoke(tile);
    public void InvokeTilePointerDownChanged(Tile tile, bool pointerDown) => TilePointerDownChanged?.Invoke(tile, pointerDown);
    public void InvokeProgressChanged(float progress) => ProgressChanged?.Invoke(progress);
    public void InvokeTileAnimationCompletedMatch(Tile tile) => TileAnimationCompletedMatch?.Invoke(tile);
    /// <summary>
    /// Raises TileAnimationMidShuffle, although the method name lacks the "TileAnimation" part.
    /// </summary>
    public void InvokeMidShuffle(Tile tile) => TileAnimationMidShuffle?.Invoke(tile);
    public void InvokeTileAnimationCompleteShuffle(Tile tile) => TileAnimationCompleteShuffle?.Invoke(tile);
    public void InvokeTileAnimationCompleteMoveToBoard(Tile tile) => TileAnimationCompleteMoveToBoard?.Invoke(tile);
    public void InvokeTileAnimationCompleteMoveToGoldenTilesCounter() => TileAnimationCompleteMoveToGoldenTilesCounter?.Invoke();
    public void InvokeTileAnimationCompleteMoveToHand(Tile tile) => TileAnimationCompleteMoveToHand?.Invoke(tile);
    public void InvokeTileAnimationCompleteTeleporting() => TileAnimationCompleteTeleporting?.Invoke();
    public void InvokeGameModelInitialized() => GameModelInitialized?.Invoke();
    public void InvokeBoardShuffling() => BoardShuffling?.Invoke();
    public void InvokeCloseCoinsForWinsScreen() => CloseCoinsForWinsScreen?.Invoke();
    public void InvokeCloseCoinsForWinsScreenWithMultiplier() => CloseCoinsForWinsScreenWithMultiplier?.Invoke();

    /// <summary>Starts every handler and ends when all of them have ended.</summary>
    public async Task InvokeBoosterApplied(string boosterName)
    {
        // Invoking the delegate directly would return only the last handler's task, so each task
        // is collected here. With no subscribers the list stays empty and the wait ends at once. A
        // handler that throws before it returns a task ends the loop, and the handlers after it
        // are not started.
        var handlers = new List<Task>();
        foreach (var handler in Delegate.EnumerateInvocationList(BoosterApplied)) handlers.Add(handler(boosterName));
        await Task.WhenAll(handlers);
    }
}

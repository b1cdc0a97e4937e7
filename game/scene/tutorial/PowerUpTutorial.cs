/*
 * Runs the lesson for one power-up from the gift to its first use. ShowTutorial blocks the game,
 * waits for the unlock screen's animations, lets Practise prepare the board, and then frees only
 * this power-up until it is used. Subclasses replace Practise and share the block reason, the step
 * log and the token. Initialize must have run, or leaving the game does not end the waits.
 */
using Engine;

namespace Tiles;

/// <summary>
/// The power-up breaks its lock and flies to its place; the player gets one more than usual and uses it at once.
/// Whoever leaves in between keeps the gift, and finds the power-up open the next time.
/// </summary>
public class PowerUpTutorial : IPowerUpTutorial, IInitializable, IDisposable
{
    protected const string BlockReason = "power_up_tutorial";

    readonly PowerUpTutorialServices services;
    readonly PowerUpUnlocker unlocker;
    readonly IPowerUp powerUp;
    readonly string analyticsScreenName;
    readonly string hintLocalizationKey;
    CancellationTokenSource gameLeft = new();
    int analyticsStep;

    public PowerUpTutorial(PowerUpTutorialServices services, string type, string analyticsScreenName, string hintLocalizationKey)
    {
        (this.services, PowerUpType) = (services, type);
        (this.analyticsScreenName, this.hintLocalizationKey) = (analyticsScreenName, hintLocalizationKey);
        powerUp = services.PowerUps.GetPowerUp(type)!;
        unlocker = (PowerUpUnlocker)services.Unlockers.Get(type)!;
    }

    public string PowerUpType { get; }

    protected IGame Game => services.GameModel.Game!;

    /// <summary>All waits of the tutorial end when the game is left.</summary>
    protected CancellationToken Left => gameLeft.Token;

    /// <summary>
    /// The handler reads the field when it runs, so it cancels the source of the current run, which
    /// ShowTutorial renews because a cancelled one stays cancelled.
    /// </summary>
    public void Initialize() => services.GameProcess.Value.GameStopped += _ => gameLeft.Cancel();

    public void Dispose() => gameLeft.Cancel();

    public async Task ShowTutorial()
    {
        if (unlocker.WasUnlocked) return;
        // The gift was made in an earlier run that was left before the unlock, so only the unlock
        // is made up for.
        if (unlocker.HasReceivedFreePowerUps)
        {
            unlocker.Unlock();
            return;
        }

        var (blocks, model, game) = (services.Blocks, services.GameModel, Game);
        var bar = (services.GameScreen.Screen as GameScreen)?.PowerUpViewsContainer;
        (gameLeft, analyticsStep) = (new(), 0);
        PowerUpUnlockScreen? screen = null;
        // Held until the method ends, so settings stay blocked while the screen closes, after the
        // other blocks are lifted.
        using var settings = blocks.NavigationButtonBlocks.GetNavigationButtonBlock(NavigationButtonType.Settings)!.Hold(BlockReason);
        blocks.PowerUpBlocks.SetPowerUpsBlocked(true, BlockReason);
        game.SetBlockForIndividualTiles(true, BlockReason);
        model.IsPowerUpTutorialActive = true;
        try
        {
            // What lies over the game would cover what the lesson points at.
            await Wait.Until(() => services.Navigation.Stack is [GameScreen], Left);
            // Given before the first animation: from here on, a player who leaves has the gift,
            // and the next run takes the short way above.
            unlocker.GiveFreePowerUps();
            LogCountChanged(1);
            LogStep();
            screen = services.Navigation.Push<PowerUpUnlockScreen, PowerUpUnlockScreenIntent>(new() { PowerUpType = PowerUpType });
            game.SetTilesDarkenedBoard(true);
            screen.SetHintTerm(hintLocalizationKey);
            bar?.SetPowerUpViewVisible(PowerUpType, false);
            bar?.SetPowerUpsBlocked(true);
            await screen.UnlockPlayedInTheMiddleTcs.Task.WaitAsync(Left);
            unlocker.Unlock();
            await screen.PowerUpReturnedDownTcs.Task.WaitAsync(Left);
            // The flying picture gives way to the real button in the bar, with no wait in between.
            screen.SetPowerUpVisible(false);
            bar?.SetPowerUpViewVisible(PowerUpType, true);
            await Practise(screen);
            screen.ShowHintText();
            // Lifts this tutorial's block from the one power-up; the others keep theirs until the
            // finally.
            blocks.PowerUpBlocks.GetPowerUpBlock(PowerUpType)!.Unblock(BlockReason);
            // Subscribes before its first wait, so a use right after the unblocking is not missed.
            await PowerUpUsed();
            LogCountChanged(-1);
            LogStep();
        }
        finally
        {
            // Leaving can cancel any of the waits above, so everything is reset here, even what
            // the normal course has reset already.
            game.SetTilesDarkenedBoard(false);
            game.SetBlockForIndividualTiles(false, BlockReason);
            blocks.PowerUpBlocks.SetPowerUpsBlocked(false, BlockReason);
            bar?.SetPowerUpViewVisible(PowerUpType, true);
            bar?.SetPowerUpsBlocked(false);
            model.IsPowerUpTutorialActive = false;
            // The screen is null when the first wait was cancelled.
            if (!Left.IsCancellationRequested) screen?.PlayCloseAnimation();
        }

        // A cancelled wait throws past this line, so the screen is set here.
        await screen.CloseTask;
    }

    /// <summary>What the player does before the power-up can help.</summary>
    protected virtual Task Practise(PowerUpUnlockScreen screen)
    {
        Game.SetTilesDarkenedBoard(false);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Steps count up from 0 in each run; those of a subclass fall in between.
    /// </summary>
    protected void LogStep() => TileGameAnalytics.LogPowerUpTutorialStep(analyticsScreenName, analyticsStep++, services.GameModel.GetGameStateData());

    void LogCountChanged(int count) =>
        TileGameAnalytics.LogPowerUpCountChangedTutorial(PowerUpType, count, services.Inventory.GetItemCount(PowerUpType), services.GameModel.GetGameStateData());

    async Task PowerUpUsed()
    {
        var used = new TaskCompletionSource();
        powerUp.Used += OnUsed;
        try
        {
            await used.Task.WaitAsync(Left);
        }
        finally
        {
            powerUp.Used -= OnUsed;
        }

        void OnUsed() => used.TrySetResult();
    }
}

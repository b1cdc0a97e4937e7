/*
 * Shows the end of a daily challenge on the shared result screen. A win plays the stamp, waits for
 * two seconds or a tap, and then goes home if the intent has ShouldReturnToMap. A loss waits for
 * the player, who can revive if that is allowed, replay or go back.
 */
using Engine;

namespace Tiles;

/// <summary>Ends a daily challenge. After a win the scrapbook opens by itself; a tap opens it at once.</summary>
public sealed class DailyChallengeResultScreen : BaseResultScreen<DailyChallengeResultScreenStates, DailyChallengeResultIntent>, IPressable
{
    const float WinHeight = 730;

    /// <summary>Time to see the stamp and read the line below.</summary>
    const double WinOverlaySeconds = 2;

    public static readonly Template<DailyChallengeResultScreen> Template = new(screen =>
    {
        screen.wonPiece = WonPieceView.Create();
        var tree = screen.Build(WaySign.Scrapbook, screen.OnClickBack, screen.OnClickReplay, screen.wonPiece.Object);
        // Comes after Build, which creates the LossView that two of the states show.
        screen.ResultScreenState = new()
        {
            [DailyChallengeResultScreenStates.Victory] = new(screen.wonPiece.Object),
            [DailyChallengeResultScreenStates.Loss] = new(screen.LossView.Object),
            [DailyChallengeResultScreenStates.LossRevivable] = new(screen.LossView.Object),
        };
        return tree;
    });

    /// <summary>
    /// Completed by the first touch. Later touches change nothing, which is why PointerDown uses
    /// TrySetResult: SetResult would throw the second time.
    /// </summary>
    readonly TaskCompletionSource skipped = new();
    WonPieceView wonPiece = null!;

    public override void OnAndroidBackPressed()
    {
        // Works after a final loss only. With a revive on offer the player has to choose a button.
        if (!IsGameWon && !IsGameLostWithReviveAvailable && !ButtonsBlock.IsBlocked) OnClickBack();
    }

    void IPressable.PointerDown(PointerEvent e) => skipped.TrySetResult();

    protected override DailyChallengeResultScreenStates GetState() => Intent.CompletionResult switch
    {
        GameCompletionResult.Victory => DailyChallengeResultScreenStates.Victory,
        GameCompletionResult.Loss => DailyChallengeResultScreenStates.Loss,
        GameCompletionResult.LossRevivable => DailyChallengeResultScreenStates.LossRevivable,
        _ => throw new ArgumentOutOfRangeException(nameof(Intent.CompletionResult)),
    };

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        if (IsGameWon) ShowWin().Forget();
    }

    void OnClickBack()
    {
        LogResultScreenInteraction("map");
        CloseWithAd().Forget();
    }

    void OnClickReplay()
    {
        Close();
        LogResultScreenInteraction("replay");
        GameProcess.ReplayGame(GameEnd, FlowAdPlacements.GameLostToReplay);
    }

    /// <summary>
    /// The base class has a private ShowWin of its own, for sound and effects, which has already
    /// run inside base.OnScreenLoaded. This one adds the height, the stamp and the way out.
    /// </summary>
    async Task ShowWin()
    {
        await PlayWin().OrGoOn();
        // The screen may have gone during the wait, so it is checked again before it is closed.
        if (Intent.ShouldReturnToMap && this.Exists()) await CloseWithAd();
    }

    async Task PlayWin()
    {
        Frame.Height = WinHeight;
        wonPiece.Play();
        // Whichever comes first ends the wait: a touch after 0.5 seconds saves the other 1.5.
        await Task.WhenAny(Wait.Seconds(WinOverlaySeconds).AsTask(), skipped.Task);
    }

    async Task CloseWithAd()
    {
        // Leaving is asked for first, and the advert and the exit wait until the closing has
        // really begun.
        Leave();
        await ClosingBegan;
        await GoHome();
    }
}

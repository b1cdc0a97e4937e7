/*
 * Lends its hand view to MainGame from load to close and leaves the opening and closing animations
 * to it. On load it sets the background, hands over the view and starts PrepareStart without
 * waiting for it; ReadyToStartGame completes when that is through. Inject has to come first, as
 * the fields it fills are null until then.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Stands over the board while a level is played.</summary>
public sealed class GameScreen : UIScreen<GameScreenIntent>
{
    public static readonly Template<GameScreen> Template = new(screen =>
    {
        screen.handView = HandViewUI.Template.Create();
        screen.handView.Object.Box.Anchors = Anchors.Bottom;
        screen.handView.Object.Box.Position = new(0, 330);
        return new("Game Screen") { Box = { Anchors = Anchors.Fill }, Components = [screen], Children = [screen.handView.Object] };
    });

    HandViewUI handView = null!;
    MainGame mainGame = null!;
    TileGamePresenter tileGamePresenter = null!;
    PreGameFlowManager preGameFlowManager = null!;

    /// <summary>Completes when the tiles can be dealt.</summary>
    public TaskCompletionSource<bool> ReadyToStartGame { get; } = new();

    public void Inject(MainGame mainGame, TileGamePresenter tileGamePresenter, PreGameFlowManager preGameFlowManager) =>
        (this.mainGame, this.tileGamePresenter, this.preGameFlowManager) = (mainGame, tileGamePresenter, preGameFlowManager);

    public override Task StartOpenAnimation() => mainGame.StartAnimationOpen();

    public override Task StartCloseAnimation() => mainGame.StartAnimationClose();

    public override void OnClose()
    {
        base.OnClose();
        // The hand view belongs to this screen, so MainGame must not hold on to it once the screen
        // is closed.
        mainGame.SetHandView(null);
    }

    protected override void OnStarted()
    {
        // The slots are put in place before the positions of the hand tiles are reset.
        handView.ForcePositionSlots();
        tileGamePresenter.ResetHandTilesPositions();
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        mainGame.SetBackGroundSprite(Intent.BackgroundSprite);
        mainGame.SetHandView(handView);
        PrepareStart().Forget();
    }

    async Task PrepareStart()
    {
        try
        {
            await preGameFlowManager.RunBeforeDeal();
        }
        catch (Exception e)
        {
            // Without its boosters the game can still be played.
            Log.Exception(e);
        }
        // Reached after a failure too, since the exception is caught above; otherwise whoever
        // awaits the task would wait for ever.
        ReadyToStartGame.TrySetResult(true);
    }
}

/*
 * Lets a press become a click only if no other power-up button is held and nothing came between.
 * PointerDown takes the block shared by these buttons, withdraws the permission of every injected
 * button and then grants its own; PointerClick asks for that permission, and PointerUp frees the
 * block. Inject connects the button to the events that take the permission back.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Of all power-up buttons only one is pressed at a time. A tile tapped meanwhile takes the click back.</summary>
public sealed class PowerUpButton : HalvarkButton
{
    bool isClickAllowed;
    AppEvents? appEvents;

    public string PowerUpType { get; set; } = "";

    static SharedState Shared => App.Share<SharedState>();

    public void Inject(AppEvents appEvents)
    {
        this.appEvents = appEvents;
        appEvents.TileMovedToHand += OnTileMovedToHand;
        Shared.PowerUpButtonDown += ForbidClick;
    }

    public override void PointerDown(PointerEvent e)
    {
        if (!Shared.PowerUpButtonsBlock.IsBlocked)
        {
            Shared.PowerUpButtonsBlock.Block(PowerUpType);
            // The event also reaches this button's own ForbidClick, so the permission has to be
            // granted after it.
            Shared.RaisePowerUpButtonDown();
            isClickAllowed = true;
        }

        base.PointerDown(e);
    }

    public override void PointerUp(PointerEvent e)
    {
        base.PointerUp(e);
        Shared.PowerUpButtonsBlock.Unblock(PowerUpType);
    }

    public override void PointerClick(PointerEvent e)
    {
        if (isClickAllowed) base.PointerClick(e);
    }

    /// <summary>
    /// The block is shared and can outlast a button, so a press that never got its PointerUp could
    /// otherwise keep the new buttons blocked.
    /// </summary>
    protected override void OnStarted() => Shared.PowerUpButtonsBlock.Clear();

    protected override void OnDestroyed()
    {
        // Without Inject nothing was subscribed, so there is nothing to undo.
        if (appEvents == null) return;
        appEvents.TileMovedToHand -= OnTileMovedToHand;
        Shared.PowerUpButtonDown -= ForbidClick;
    }

    void OnTileMovedToHand(Tile tile, bool tappedByPlayer) => ForbidClick();

    void ForbidClick() => isClickAllowed = false;

    sealed class SharedState
    {
        public event Action? PowerUpButtonDown;

        public CommonBlock PowerUpButtonsBlock { get; } = new();

        public void RaisePowerUpButtonDown() => PowerUpButtonDown?.Invoke();
    }
}

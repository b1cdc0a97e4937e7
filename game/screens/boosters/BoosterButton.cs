/*
 * Keeps a second booster button from answering while one is held, by means of one block that all
 * of them share. PointerDown takes the block under the button's BoosterType, and PointerUp or
 * disabling gives it back.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Of all booster buttons only one is pressed at a time.</summary>
public sealed class BoosterButton : HalvarkButton
{
    bool isClickAllowed;

    public string BoosterType { get; init; } = "";

    static CommonBlock BoosterButtonsBlock => App.Share<SharedState>().Block;

    public override void PointerDown(PointerEvent e)
    {
        // Read before the button blocks the others itself, and kept for PointerClick, since the
        // block may be free again by then.
        isClickAllowed = !BoosterButtonsBlock.IsBlocked;
        if (isClickAllowed) BoosterButtonsBlock.Block(BoosterType);
        base.PointerDown(e);
    }

    public override void PointerUp(PointerEvent e)
    {
        base.PointerUp(e);
        BoosterButtonsBlock.Unblock(BoosterType);
    }

    public override void PointerClick(PointerEvent e)
    {
        if (isClickAllowed) base.PointerClick(e);
    }

    /// <summary>A popup can close under the finger.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        BoosterButtonsBlock.Unblock(BoosterType);
    }

    sealed class SharedState
    {
        public CommonBlock Block { get; } = new();
    }
}

/*
 * Shows the loss named in the intent and ends in one of two ways: a revive, by coins or by advert,
 * or giving up. Build wires the buttons and hands the revive helper its coin views; OnScreenLoaded
 * fills in what depends on the event. A revive runs in the helper, which is given CloseAfterRevive
 * to call back, while the frame's close button leads to GiveUp. Each ending calls its own callback
 * of the intent, so the caller learns which one it was.
 */
using Engine;

namespace Tiles;

/// <summary>Tells a player who gives up a level what that costs in the event, and offers to go on.</summary>
public sealed class LiveOpsEventConfirmationScreen : LiveOpsEventPopup<LiveOpsEventConfirmationScreenIntent>
{
    public static readonly Template<LiveOpsEventConfirmationScreen> Template = new(Build);

    [Service] readonly LiveOpsEventProgressBarFactory progressBarFactory = null!;
    ReviveUiHelper reviveUiHelper = null!;
    CoinsBalanceBar balanceBar = null!;
    Label description = null!;
    SceneObject barPlace = null!;

    public static SceneObject Build(LiveOpsEventConfirmationScreen screen)
    {
        // Leaving by the back key would bypass GiveUp, and with it OnPopupClose, which the caller
        // relies on.
        screen.AndroidBackClosesScreen = false;
        var coinsAnimator = FlyingCoinsAnimator.Template.Create();
        var balanceBar = CoinsBalanceBar.Template.Create();
        var revive = ReviveButtonView.Create(screen.OnClickRevive, screen.OnClickReviveForAdvert);
        screen.reviveUiHelper = new() { CoinsAnimator = coinsAnimator, CoinsBalanceBar = balanceBar, ReviveCoin = revive.Coin };
        screen.balanceBar = balanceBar;
        var tree = PopupFrame.Build(screen, new(960, 1000), PopupFrame.Title(null, screen.Title), screen.GiveUp,
            Texts.Place(screen.description = Texts.Sentence(44), null, Anchors.Top, new(760, 200), new(0, -130)),
            screen.barPlace = new("Bar") { Box = { Anchors = Anchors.Top, Size = new(820, 170), Position = new(0, -360) } },
            Texts.Place(Texts.Heading(56), "result_screen_loss/keep_going", Anchors.Bottom, new(780, 76), new(0, 270)),
            (revive.Object.Parent ?? revive.Object).At(Anchors.Bottom, 0, 92));
        tree.Add(screen.reviveUiHelper);
        tree.Add(balanceBar.Object.At(Anchors.Top, 0, -61));
        tree.Add(coinsAnimator.Object);
        return tree;
    }

    protected override void OnScreenLoaded()
    {
        // The base finds the Facade by the intent's Id, and the lines below need it.
        base.OnScreenLoaded();
        description.Text = Facade.Kind.Text("confirmation").Replace("{[Param0]}", Intent.Param0);
        balanceBar.Show(true);
        progressBarFactory.CreateForPopup(Facade, barPlace);
        Facade.Analytics.LogConfirmationScreenShown();
    }

    /// <summary>
    /// Differs from the advert path in the helper's method alone; the screen name, placement, task
    /// and callback are the same.
    /// </summary>
    void OnClickRevive() => reviveUiHelper.TryToRevive(Facade.Kind.ConfirmationScreenName, Intent.AdPlacementForRevive, CloseTask, CloseAfterRevive);

    void OnClickReviveForAdvert() =>
        reviveUiHelper.ReviveWithRewardedVideo(Facade.Kind.ConfirmationScreenName, Intent.AdPlacementForRevive, CloseTask, CloseAfterRevive);

    void CloseAfterRevive()
    {
        Leave();
        Intent.OnReviveFinish();
    }

    void GiveUp()
    {
        // Close is not awaited, so the callback must not count on the popup being gone.
        Close();
        Intent.OnPopupClose();
    }
}

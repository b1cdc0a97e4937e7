/*
 * Loads a creative's popup into a screen of its own, lets it appear over a backdrop and holds the
 * game paused meanwhile. OnScreenLoaded takes the pause and starts ShowPopup; OnClose gives the
 * pause back. Closing goes through the creative: its Closed event reaches CreativeClosed by way of
 * LiveOpsCreativesQueue, which logs the outcome and leaves the screen.
 */
using Engine;
using Halvark.LiveOpsClient;
using Halvark.UI;

namespace Tiles;

/// <summary>Holds a popup that the server has sent. The game waits until it is closed.</summary>
public sealed class LiveOpsCreativeScreen : UIScreen<LiveOpsScreenIntent>
{
    const string PauseReason = "Creative_Popup";
    const float AppearSeconds = 0.28f;
    const float VanishSeconds = 0.16f;

    /// <summary>
    /// Fills behind, containerTransform and balanceBar while the objects are built, so the other
    /// methods can rely on them although they are declared as null.
    /// </summary>
    public static readonly Template<LiveOpsCreativeScreen> Template = new(screen =>
    {
        screen.Transparent = true;
        screen.balanceBar = CoinsBalanceBar.Template.Create();
        return new("Server's Popup")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen],
            Children =
            [
                screen.behind = new("Behind") { Box = { Anchors = Anchors.Fill }, Components = [new HitArea()] },
                screen.containerTransform = new("Popup") { Box = { Anchors = Anchors.Fill }, Components = [screen.popupFade] },
                screen.balanceBar.Object.At(Anchors.TopLeft, 30, -38),
            ],
        };
    });

    [Service] readonly Container container = null!;
    [Service] readonly LiveOpsAnalytics analytics = null!;
    [Service] readonly GamePause gamePause = null!;
    readonly UiGroup popupFade = new() { FadesAsOne = true };
    SceneObject behind = null!;
    SceneObject containerTransform = null!;
    CoinsBalanceBar balanceBar = null!;
    /// <summary>
    /// Owned by this screen from FadeLastView on, and disposed of with it in OnDestroyed.
    /// </summary>
    Texture? lastView;
    bool isCovered;

    Creative Creative => Intent.Creative;

    /// <summary>The back key leaves it like its own cross.</summary>
    public override void OnAndroidBackPressed() => Creative.Close();

    public override void OnClose()
    {
        base.OnClose();
        // Must name the same reason as the pause in OnScreenLoaded, or that pause would stay.
        gamePause.SetPause(false, PauseReason);
    }

    /// <summary>The dimming vanishes, or the next popup goes on with it.</summary>
    public override async Task StartCloseAnimation() => await Wait.Seconds(VanishSeconds);

    /// <summary>Only the dimming stays, for the screens above.</summary>
    public void HidePopup()
    {
        containerTransform.Active = false;
        balanceBar.Show(false);
    }

    /// <param name="appLinkActivated">A button has opened a page of the web.</param>
    public void CreativeClosed(bool appLinkActivated)
    {
        // What happens to offers is the shop's to tell.
        if (Creative.CreativeType != ManifestCreativeType.Offer)
            analytics.LogCreativePopupClick(Creative.CreativeType, appLinkActivated ? LiveOpsAnalytics.ActionClick : LiveOpsAnalytics.ActionClose, Creative.ConfigRef);
        // A picture is taken only while the popup is in view: not after HidePopup, and not with
        // another screen on top, which would be in the picture instead.
        if (this.Exists() && containerTransform.Active && Navigation.Stack is [.., var top] && top == this) FadeLastView();
        Leave();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        lastView?.Dispose();
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        balanceBar.Show(Creative.CreativeType == ManifestCreativeType.Offer);
        gamePause.SetPause(true, PauseReason);
        ShowPopup().Forget();
    }

    protected override void OnFrame(float delta)
    {
        // Goes on only in the frame in which the covered state flips, so a fade is started once
        // and not anew each frame.
        if (PopupFrame.MakesWay(this) == isCovered) return;
        isCovered = !isCovered;
        // A fade still running, such as the one from ShowPopup, would pull the alpha the other
        // way.
        Tween.KillAll(popupFade);
        popupFade.FadeTo(isCovered ? 0 : 1, VanishSeconds);
    }

    /// <summary>The popup is gone already, with its pictures: what the player still sees of it fades in its place.</summary>
    void FadeLastView()
    {
        lastView = Texture.TakeView();
        if (lastView == null) return;
        // Only after the view is taken, or the popup would be missing from the picture.
        HidePopup();
        var picture = new Image { Texture = lastView, Fit = ImageFit.Stretch };
        Object.Add(new("Last View") { Box = { Anchors = Anchors.Fill }, Components = [picture] });
        picture.FadeTo(0, VanishSeconds).Ease(Ease.InQuad);
    }

    async Task ShowPopup()
    {
        var popup = await Creative.ShowPopupAsync().OrGoOn();
        // The screen may have begun to close while the popup was loading; nothing is added or
        // logged then.
        if (ClosingBegan.IsCompleted) return;
        if (popup == null)
        {
            // Closing the creative brings the screen down too, so the game does not stay paused
            // behind an empty one.
            Creative.Close();
            return;
        }

        // The popup's components come from the creative, so they get their services here, the
        // inactive ones too, before the popup joins the screen.
        foreach (var component in popup.Object.Below<Component>(inactive: true)) container.Inject(component);
        behind.Add(new Backdrop(this).Object);
        containerTransform.Add(popup.Object);
        (popupFade.Alpha, containerTransform.Scale) = (0, new(0.85f));
        // Full alpha is reached after 0.14 seconds, halfway through the growth from 0.85 to 1. A
        // popup that is covered already stays at 0 until OnFrame sees it uncovered.
        _ = popupFade.FadeTo(isCovered ? 0 : 1, AppearSeconds / 2);
        _ = containerTransform.ScaleTo(1, AppearSeconds).Ease(Ease.OutBack);
        analytics.LogShowCreativePopup(Creative.CreativeType, Creative.ConfigRef);
    }
}

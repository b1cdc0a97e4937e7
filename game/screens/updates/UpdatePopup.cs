/*
 * Asks the player to update the app, shows the rewards of the update as a row of cards, and hides
 * the refusal when the update is forced. The template builds the tree, then OnScreenLoaded fits it
 * to the state of AppUpdatesFlow. The answer is kept in that flow's PlayerAgreedToUpdate: cleared
 * on load, set by the update button, cleared again on close.
 */
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Asks for an update and shows what it brings. A required one leaves no other way.</summary>
public sealed class UpdatePopup : UIScreen<EmptyIntent>
{
    static readonly Sprite Picture = Sprite.Svg("art/icons/gift", 160, 160);

    public static readonly Template<UpdatePopup> Template = new(popup => PopupFrame.Build(popup, new(960, 1170), PopupFrame.Title("update/title"), null,
        new("Glow") { Box = { Anchors = Anchors.MiddleAt(0.5f, 1), Size = new(460), Position = new(0, -260) }, Components = [new Image { Sprite = Art.Glow, Color = Inks.Sun.WithAlpha(0.8f) }] },
        Pieces.Picture(Picture, 250).At(Anchors.MiddleAt(0.5f, 1), 0, -256),
        popup.message = Texts.Place(Texts.Sentence(40), "update/soft", Anchors.Top, new(820, 190), new(0, -400)),
        popup.rewards,
        new("Buttons")
        {
            Box = { Anchors = Anchors.Bottom, Size = new(560, 304), Position = new(0, 64) },
            Components = [new Column { Gap = new(0, 20) }],
            Children =
            [
                Pieces.TextButton(ButtonStyle.Green, new(560, 164), 70, "update/now", popup.OnUpdateButtonClicked),
                popup.later = Pieces.TextButton(ButtonStyle.Paper, new(400, 120), 46, "update/later", popup.OnCloseButtonClicked),
            ],
        }));

    /// <summary>
    /// Made by the field initialiser, so it exists when the template puts it into the tree. It
    /// stays empty until OnScreenLoaded adds the cards.
    /// </summary>
    readonly SceneObject rewards = new("Rewards")
    {
        Box = { Anchors = Anchors.Top, Size = new(800, 140), Position = new(0, -604) },
        Components = [new Row { Gap = new(20, 0) }],
    };

    [Service] readonly AppUpdatesFlow appUpdatesFlow = null!;
    /// <summary>
    /// Null until Template builds the tree, which assigns both on the way; OnScreenLoaded relies on
    /// that.
    /// </summary>
    SceneObject message = null!, later = null!;

    /// <summary>Whoever goes on with this version has not updated, whichever way the popup was left.</summary>
    public override void OnClose()
    {
        appUpdatesFlow.PlayerAgreedToUpdate = false;
        base.OnClose();
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        appUpdatesFlow.PlayerAgreedToUpdate = false;
        var isForced = appUpdatesFlow.IsForceUpdate;
        (later.Active, AndroidBackClosesScreen) = (!isForced, !isForced);
        // The template has already set the soft text, so only the forced case replaces it.
        if (isForced) message.Get<LocalisedLabel>()!.Term = "update/forced";
        // All cards must be in the row before the scale is taken from their count. Eight cards
        // give 6/8 = 0.75; none gives 6f/0, which is infinity, and Min makes it 1.
        foreach (var item in RewardProcessor.GetRecursiveRewardResult(appUpdatesFlow.Rewards).Items)
        {
            var card = ShopIconTextItem.CreateTall(Art.Item(item.Id));
            card.Show(item.Count);
            rewards.Add(card.Object);
        }

        // Up to six have room in their full size.
        rewards.Scale = new(MathF.Min(1, 6f / rewards.Children.Count));

        AppUpdatesAnalytics.LogUpdatePopupShown(isForced);
    }

    /// <summary>It stays open: the player comes back to it, or to a newer version.</summary>
    void OnUpdateButtonClicked()
    {
        AppUpdatesAnalytics.LogClickUpdatePopupUpdateNowButton(appUpdatesFlow.IsForceUpdate);
        // Set before the link opens, and it holds until the popup closes.
        appUpdatesFlow.PlayerAgreedToUpdate = true;
        WebLink.Open(InviteFriendsScreen.BaseLink);
    }

    /// <summary>
    /// Wired only to the later button, which is inactive when the update is forced.
    /// </summary>
    void OnCloseButtonClicked()
    {
        AppUpdatesAnalytics.LogClickMaybeLaterButton();
        Close();
    }
}

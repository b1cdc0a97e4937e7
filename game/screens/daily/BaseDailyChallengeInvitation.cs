/*
 * Builds the popup shared by the invitations to the daily challenge and reports how it was left. A
 * subclass names the screen and calls Build for its content; OnScreenLoaded then replaces the
 * calendar with the current scrapbook picture, if there is one. The play button and the touch area
 * over the picture both end in CloseToDc.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Calls the player to the daily challenge. Closes with true when the player follows.</summary>
public abstract class BaseDailyChallengeInvitation<TIntent> : UIScreen<TIntent> where TIntent : class
{
    /// <summary>The picture that is being filled, small enough for the paper.</summary>
    const float PictureScale = 0.8f;

    [Service] readonly Container container = null!;

    /// <summary>Null in the look of a scrapbook, which brings pictures of its own.</summary>
    SceneObject? picturePlace;

    [field: Service]
    protected IDailyChallengeModel DailyChallengeModel { get; } = null!;

    protected abstract string ScreenName { get; }

    public override void OnClose()
    {
        base.OnClose();
        TileGameAnalytics.LogUserInteractedWithDailyChallengePopup(ScreenName, CloseTaskResult);
    }

    public void CloseToDc()
    {
        // Set before Close, because OnClose logs this result.
        CloseTaskResult = true;
        Close();
    }

    protected SceneObject Build(LocalisedLabel description, params SceneObject[] content)
    {
        var button = Pieces.PlayButton(new(580, 172), "daily_challenge/follow_invitation", CloseToDc);
        // Nothing needs to hold it: its constructor adds it to the button.
        _ = new DailyChallengeButtonInstantiator(button);
        picturePlace = new("Picture")
        {
            Box = { Anchors = Anchors.Top, Size = default, Position = new(0, -420) },
            Scale = new(PictureScale),
            Components = [new UiGroup { Interactable = false }],
            Children = [Pieces.Picture(Art.Calendar, 420)],
        };

        // The picture shows today's piece as something to tap.
        var touch = new SceneObject("Today")
        {
            Box = { Anchors = Anchors.Top, Size = new(750, 580), Position = new(0, -130) },
            Components = [new HitArea(), new HalvarkButton { Clicked = CloseToDc }, Pieces.Clicks()],
        };
        var text = Texts.Place(Texts.Sentence(42), null, Anchors.Bottom, new(780, 130), new(0, 272));
        text.Add(description);
        return PopupFrame.Build(this, new(960, 1196), PopupFrame.Title("daily_challenge/title"), Close, [picturePlace, touch, text, button.At(Anchors.Bottom, 0, 76), .. content]);
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        // The place is null when Build was not used, and then there is nothing to fill.
        if (picturePlace != null && DailyChallengeModel.CurrentScrapbook is { } scrapbook) ShowPicture(scrapbook, picturePlace);
        TileGameAnalytics.LogScreenShown(ScreenName);
    }

    void ShowPicture(Scrapbook scrapbook, SceneObject place)
    {
        var index = scrapbook.CurrentPictureIndex;
        // An index outside the list gives null, and a picture may have no sprite yet. In both
        // cases the calendar stays, since its place is emptied only after this check.
        if (scrapbook.GetPictureModels().ElementAtOrDefault(index) is not { Sprite: not null } model) return;
        place.DestroyChildren();
        container.Instantiate(DailyChallengePicture.Template, place).SetModel(index, model);
    }
}

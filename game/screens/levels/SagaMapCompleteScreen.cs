/*
 * Celebrates the end of the saga with an album of up to six photos, a stamp and win effects.
 * Template lays the prints out by the slots of Album, and ShowJourney later fills them with the
 * latest chapters and animates them in one sequence. The button for random levels sets the result
 * to true before closing, and OnClose reports that result to analytics.
 */
using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>
/// All levels are won: shows the photos of the journey, and offers random levels. The screen closes with true when the
/// player wants them.
/// </summary>
public sealed class SagaMapCompleteScreen : UIScreen<EmptyIntent>
{
    const float PhotoHeight = 330;

    /// <summary>
    /// The number of slots also decides how many prints are created and how many chapters are
    /// taken, so a slot can be added or removed here alone.
    /// </summary>
    static readonly (float X, float Y, float Degrees)[] Album =
        [(-268, 150, 5), (8, 170, -3), (276, 146, -6), (-282, -146, -4), (-6, -126, 4), (266, -150, 3)];

    public static readonly Template<SagaMapCompleteScreen> Template = new(screen =>
    {
        var tree = PopupFrame.Build(
            screen,
            new(960, 1250),
            PopupFrame.Title("saga_map_complete/title"),
            screen.Close,
            new("Journey")
            {
                Box = { Anchors = Anchors.Top, Size = new(860, 660), Position = new(0, -120) },
                Children =
                [
                    .. Album.Zip(screen.prints, (slot, print) => PhotoPicture.Build(print, PhotoHeight, slot.Degrees).At(Anchors.Center, slot.X, slot.Y)),
                    screen.stamp.Object.At(Anchors.Center, 262, -236),
                ],
            },
            new("Description")
            {
                Box = { Anchors = Anchors.Bottom, Size = new(760, 130), Position = new(0, 290) },
                Components = [Texts.Sentence(46), screen.popupDescriptionLocalize = new()],
            },
            Pieces.TextButton(ButtonStyle.Green, new(560, 160), 60, "saga_map_complete/play_random", screen.OnPlayRandomClicked).At(Anchors.Bottom, 0, 90));
        // The effects go into the frame's Behind object and not among the popup's own children.
        tree.Get<PopupFrame>()!.Behind.Add(screen.winEffects.Object);
        return tree;
    });

    readonly Image[] prints = [.. Album.Select(_ => new Image())];
    readonly WinEffects winEffects = WinEffects.Create();
    readonly Stamp stamp = Stamp.Create(210);
    [Service] readonly INetworkStateProvider networkStateProvider = null!;
    [Service] readonly ITileGameChapterLevelManager chapterLevelManager = null!;
    [Service] readonly IThemeAssetsProvider themeAssetsProvider = null!;
    LocalisedLabel popupDescriptionLocalize = null!;
    Sequence? show;

    public override void OnClose()
    {
        base.OnClose();
        TileGameAnalytics.LogAllLevelsCompletedScreenInteraction(CloseTaskResult);
    }

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        popupDescriptionLocalize.Term = networkStateProvider.IsConnected
            ? "result_screen_win/last_level_description"
            : "result_screen_win/last_level_description/no_internet";
        ShowJourney();
    }

    /// <summary>
    /// The sequence is null if the screen goes before ShowJourney has run; otherwise it must not go
    /// on animating destroyed objects.
    /// </summary>
    protected override void OnDestroyed() => show?.Kill();

    /// <summary>The last places one after the other, then the postmark.</summary>
    void ShowJourney()
    {
        winEffects.Play();
        show = new();
        // Of 20 chapters these are the 15th to the 20th, oldest first. A missing configuration
        // gives an empty list, and then all photos are hidden.
        var places = (chapterLevelManager.ChaptersConfig?.Chapters ?? []).TakeLast(prints.Length).ToList();
        for (var i = 0; i < prints.Length; i++)
        {
            // The parent is the whole photo around the print, so frame and picture are hidden and
            // scaled together. With 4 places, slots 0 to 3 are filled and the last two stay
            // inactive.
            var photo = prints[i].Object.Parent!;
            photo.Active = i < places.Count;
            if (!photo.Active) continue;
            prints[i].Sprite = themeAssetsProvider.GetThemeForChapter(places[i]).ThumbnailSprite;
            photo.Scale = Vector3.Zero;
            // Each photo starts 0.07 seconds after the one before: the first at 0.2, the sixth at
            // 0.2 + 5 * 0.07 = 0.55.
            show.With(photo.ScaleTo(1, 0.28f).Ease(Ease.OutBack).Delay(0.2f + i * 0.07f));
        }

        show.Then(stamp.Fall());
    }

    void OnPlayRandomClicked()
    {
        // Has to come before Close, because OnClose passes the result on.
        CloseTaskResult = true;
        Close();
    }
}

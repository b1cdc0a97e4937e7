/*
 * Shows the photos of the category given by the intent, with the colours of its bundle. On loading
 * it fills the header, builds the models, lays them out in rows, and marks the category as watched
 * last, because the models read the unseen marks first. A click on a photo opens it and replaces
 * the cell's model with one that is no longer unseen. The bar leads back one page or straight to
 * the map.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The photos of one category, in up to three rows.</summary>
public sealed class JournalCategoryScreen : UIScreen<JournalCategoryScreenIntent>
{
    /// <summary>
    /// Equals the height of JournalParts.Header; the rows begin below it, so the two must change
    /// together.
    /// </summary>
    const float HeaderHeight = 288;
    /// <summary>
    /// The room that the widest row may take.
    /// </summary>
    const float Width = 1040;

    /// <summary>How many photos lie in each row, by the number of all.</summary>
    static readonly int[][] Rows = [[1], [1, 1], [2, 1], [2, 2], [2, 2, 1], [2, 2, 2], [3, 2, 2], [3, 3, 2], [3, 3, 3]];

    public static readonly Template<JournalCategoryScreen> Template = new(screen =>
    {
        screen.header = JournalParts.Header("journal/title", screen.places);
        return PageFrame.Build(screen, screen.ground,
            new("Category")
            {
                Box = { Anchors = Anchors.Fill, OffsetMin = new(0, JournalParts.BarEdge) },
                Children = [Glow(screen.topGlow, Anchors.MiddleAt(0.5f, 1)), Glow(screen.bottomGlow, Anchors.MiddleAt(0.5f, 0)), screen.header, PhotoPicture.Build(screen.icon, 176, tilt: 7).At(Anchors.TopLeft, 26, -30), screen.rows],
            },
            JournalParts.Bar(
                Pieces.Button("Back", ButtonStyle.Paper, new(176), screen.OnBackButtonPressed, Pieces.Picture(Art.Journal, 128, position: new(0, 4))).At(Anchors.Left, 36, -14),
                JournalParts.MapButton(screen.OnCloseButtonPressed)));

        static SceneObject Glow(Image glow, Anchors anchors) => new("Glow") { Box = { Anchors = anchors, Size = new(2200, 1500) }, Components = [glow] };
    });

    readonly Image ground = new() { Sprite = Art.Page };
    readonly Image topGlow = new() { Sprite = Art.Glow };
    readonly Image bottomGlow = new() { Sprite = Art.Glow };
    readonly Image icon = new();
    readonly LocalisedLabel places = new() { Term = "journal/places" };
    /// <summary>
    /// Fills the page below the header. ShowRows divides its height among the rows.
    /// </summary>
    readonly SceneObject rows = new("Rows") { Box = { Anchors = Anchors.Fill, OffsetMax = new(0, -HeaderHeight) } };
    [Service] readonly JournalPlaces journalPlaces = null!;
    [Service] readonly JournalUnseenStateHandler unseenStateHandler = null!;
    SceneObject header = null!;

    TileGameChapterCategory Category => Intent.ChapterCategory;

    /// <summary>
    /// The device's back button does the same as the one in the bar, including its log entry.
    /// </summary>
    public override void OnAndroidBackPressed() => OnBackButtonPressed();

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        (ground.Color, topGlow.Color, bottomGlow.Color) = (Intent.Bundle.BackgroundColor, Intent.Bundle.TopGradientColor, Intent.Bundle.BottomGradientColor);
        icon.Sprite = journalPlaces.GetPicture(Category, Intent.Bundle);
        // The count of places is a LocalisedLabel below the header as well, so the title has to be
        // the first one found.
        header.Below<LocalisedLabel>().First().Term = Category.Name;
        places.Set("Param0", $"{Category.CompletedChaptersCount}");
        places.Set("Param1", $"{Category.ChaptersCount}");

        var photos = CreatePhotos();
        ShowRows(photos);
        PolaroidJournalAnalytics.LogCategorySeen(Category.Id, Category.ChaptersCount, Category.CompletedChaptersCount, photos.Count(photo => photo.Unseen));

        // The marks stay for this visit.
        unseenStateHandler.SetCategoryWatchedState(Category.Id, true);
    }

    /// <summary>Those that the player has, then the empty places.</summary>
    List<ElementPhotoContainerModel> CreatePhotos()
    {
        // The number of finished places at the last visit, kept per category.
        var shownBefore = new PreferenceValueInt($"cat_{Category.Id}");
        // True for one new place, such as 3 now after 2 before. With two or more new ones, none is
        // animated. It must be computed before the next line stores the new number, after which
        // another visit finds a difference of 0.
        var hasOneMore = Category.CompletedChaptersCount - shownBefore == 1;
        shownBefore.Value = Category.CompletedChaptersCount;
        List<ElementPhotoContainerModel> photos =
        [
            .. Category.CompletedChapters.Select(theme => new ElementPhotoContainerModel
            {
                Theme = theme,
                PlaceName = journalPlaces.Find(theme)?.Name,
                Polaroid = journalPlaces.GetPhoto(theme),
                Unseen = unseenStateHandler.IsPolaroidUnseen(Category.Id, theme),
                ShowUnlockingAnimation = hasOneMore,
            }),
            .. journalPlaces.GetOpeningLevels(Category).Select(level => new ElementPhotoContainerModel { OpeningLevel = level }),
        ];
        while (photos.Count < Category.ChaptersCount) photos.Add(new());
        // Filled up with blank models to the number of chapters: 3 finished places and 1 with a
        // known level leave 2 blank ones in a category of 6.
        return photos;
    }

    void ShowRows(List<ElementPhotoContainerModel> photos)
    {
        // The table covers 1 to 9 photos. For 0 or 10 the lookup gives null, and the page stays
        // without rows after the error is logged.
        if (Rows.ElementAtOrDefault(photos.Count - 1) is not { } counts)
        {
            Log.Error($"Received unknown amount of polaroids count {photos.Count}");
            return;
        }

        var height = rows.Box.Rect.Height / counts.Length;
        // Fits a cell of 470 by 560 into its share of the page. The first row stands for the width
        // because no later row in the table is longer. With 7 photos it holds 3, so the width
        // allows 1040 / 3 / 470, about 0.74, and the height may demand less.
        var scale = MathF.Min(height / 560, Width / counts[0] / 470);
        var first = 0;
        for (var row = 0; row < counts.Length; row++)
        {
            // Hung from the top edge with its middle half a row down, so row 1 sits at 1.5
            // heights.
            var list = new SimpleListView<ElementPhotoContainer, ElementPhotoContainerModel>(new("Row")
            {
                Box = { Anchors = Anchors.MiddleAt(0.5f, 1), Position = new(0, -(row + 0.5f) * height) },
                Scale = new(scale),
                Components = [new Row()],
            }, ElementPhotoContainer.Template);
            rows.Add(list.Content);
            // With 7 photos the second row starts at first = 3, so its photos get positions 3 and
            // 4. The spread evaluates the query at once, before first moves on.
            list.SetItems([.. photos.GetRange(first, counts[row]).Select((photo, i) => photo with { Position = first + i })]);
            foreach (var cell in list.Cells) cell.Clicked += photo => OpenPhoto(cell, photo);
            first += counts[row];
        }
    }

    void OpenPhoto(ElementPhotoContainer cell, ElementPhotoContainerModel photo)
    {
        // Logged and passed on with the mark as it was at the click; the copy without it goes to
        // the cell alone.
        PolaroidJournalAnalytics.LogPolaroidClick(photo.Unseen, photo.Theme);
        Navigation.Push<PolaroidScreen, PolaroidScreenIntent>(new(photo)).GrowFrom(cell.Object);
        // Same index, new model: the red pip goes, and the photo keeps its place and tilt.
        cell.SetModel(cell.Index, photo with { Unseen = false });
    }

    void OnBackButtonPressed()
    {
        PolaroidJournalAnalytics.LogBackFromCategoryScreen();
        Close();
    }

    /// <summary>
    /// Leaves the journal altogether, whereas the back button closes this page alone.
    /// </summary>
    void OnCloseButtonPressed()
    {
        PolaroidJournalAnalytics.LogCategoryScreenCloseButton();
        Navigation.PopTo<HomeScreen>();
    }
}

/*
 * Shows the journal's categories as cells in a scrolling grid and reports its use to analytics.
 * Template builds the tree and fills in the list and the closing notice. OnScreenLoaded then turns
 * the intent's categories into models, hands them to the list, clears the recorded news, sizes the
 * content and scrolls to the last category with a completed chapter. The models have to be made
 * before the news are cleared, because their animation flags come from the same records. OnResume
 * refreshes the cells without animations, and a tap on a cell goes through OpenCategory to the
 * screen of that category.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The categories of the journal as photos on a page.</summary>
public sealed class JournalScreen : UIScreen<JournalScreenIntent>
{
    const int Columns = 2;
    /// <summary>
    /// Fewer categories are padded with empty models up to this number, which makes three full rows
    /// of two.
    /// </summary>
    const int LeastCells = 6;
    /// <summary>
    /// HeaderHeight and RowHeight set the grid as well as the content's height, the stickers and
    /// the scroll target. A literal in one of those places would let them drift apart.
    /// </summary>
    const float HeaderHeight = 288;
    const float RowHeight = 594;
    const float ComingSoonHeight = 180;
    const float BottomMargin = 40;
    const float ScrollSeconds = 0.3f;

    static readonly Sprite[] Stickers = [.. new[] { "anchor", "compass", "shell", "lantern" }.Select(name => Sprite.Svg($"art/tiles/{name}", 160, 160))];

    /// <summary>
    /// Both list and comingSoon are null until this has run, so OnScreenLoaded can only work on a
    /// built tree.
    /// </summary>
    public static readonly Template<JournalScreen> Template = new(screen =>
    {
        screen.list = new(new("Categories")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [new Grid { Columns = Columns, CellSize = new(500, RowHeight), Align = Anchors.Top, Padding = new(0, 0, 0, HeaderHeight) }],
        }, ElementCategoryPolaroid.Template);
        screen.comingSoon = Texts.Place(Texts.Heading(42), "daily_challenge/more_adventures_soon", Anchors.Bottom, new(900, 80), new(0, BottomMargin + 60));
        return PageFrame.Build(screen, new() { Sprite = Art.Page },
            new("View")
            {
                Box = { Anchors = Anchors.Fill, OffsetMin = new(0, JournalParts.BarEdge) },
                Components = [new HitArea(), screen.scrollArea, screen.dragHandler],
                Children =
                [
                    screen.scrollArea.Content = new("Content")
                    {
                        Box = { Anchors = Anchors.FillTop },
                        Children = [JournalParts.Header("journal/title", screen.places), screen.list.Content, screen.stickers, screen.comingSoon],
                    },
                ],
            },
            JournalParts.Bar(JournalParts.MapButton(screen.OnCloseButtonPressed)));
    });

    readonly ScrollArea scrollArea = new();
    readonly DragHandler dragHandler = new();
    readonly LocalisedLabel places = new() { Term = "journal/places" };
    readonly SceneObject stickers = new("Stickers") { Box = { Anchors = Anchors.Top, Size = default } };
    /// <summary>
    /// Keeps the number of news left over after a visit, so that the next one can tell how many
    /// have been added.
    /// </summary>
    readonly PreferenceValueInt visitState = new("JournalVisitState");
    [Service] readonly CategoryAssetProvider categoryAssetProvider = null!;
    [Service] readonly PolaroidRecordsProvider recordsProvider = null!;
    [Service] readonly JournalUnseenStateHandler unseenStateHandler = null!;
    [Service] readonly Records records = null!;
    [Service] readonly JournalPlaces journalPlaces = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    SimpleListView<ElementCategoryPolaroid, ElementCategoryPolaroidModel> list = null!;
    SceneObject comingSoon = null!;
    bool hasLoggedScroll;

    /// <summary>
    /// A category in both collections counts twice: unlocked and completed since the last visit, it
    /// alone makes two news, and then no animation is triggered.
    /// </summary>
    int NewsCount => recordsProvider.CompletedCategories.Count + recordsProvider.UnlockedCategories.Count;

    public override void OnResume()
    {
        base.OnResume();
        hasLoggedScroll = false;
        // With false neither trigger is set, even for news recorded in the meantime. They are not
        // forgotten here and wait for the next load.
        list.RefreshItems(CreateModels(isNewsShown: false));
        LogJournalShown();
    }

    public override void OnAndroidBackPressed()
    {
        PolaroidJournalAnalytics.LogBackFromJournalScreen(unseenStateHandler.HasUnseenCategory);
        Close();
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        adManager.HideBanner();
        unseenStateHandler.OnJournalScreenOpened();
        dragHandler.EndDrag += LogScroll;

        // Of several news at once nobody could follow the shows.
        var models = CreateModels(isNewsShown: NewsCount - visitState < 2);
        list.SetItems(models);
        // OnResume attaches no handlers, as a second subscription would open a category twice.
        foreach (var cell in list.Cells) cell.CategoryClicked += OpenCategory;
        ForgetNews();
        ShowPlaces();
        LayOut(models);
        Run(ScrollToLastUnlocked);
        LogJournalShown();
    }

    List<ElementCategoryPolaroidModel> CreateModels(bool isNewsShown)
    {
        // The models keep the order of the intent. ScrollToLastUnlocked depends on that, since it
        // takes the row from an index in Intent.Categories.
        List<ElementCategoryPolaroidModel> models = [.. Intent.Categories.Select(category => CreateModel(category, isNewsShown))];
        while (models.Count < LeastCells) models.Add(new());
        return models;
    }

    ElementCategoryPolaroidModel CreateModel(TileGameChapterCategory category, bool isNewsShown)
    {
        var look = categoryAssetProvider.GetCategoryBundle(category.AssetBundleId);
        var model = new ElementCategoryPolaroidModel
        {
            Id = category.Id,
            TotalPolaroids = category.ChaptersCount,
            CategoryNameKey = category.Name,
            CategoryImage = journalPlaces.GetPicture(category, look),
            GradientColor = look.CategoryGradientColor,
        };
        // Without a completed chapter the model gets the level that opens the category. The cast
        // to int? turns an empty result into null, where a plain FirstOrDefault would give 0 and
        // look like a level.
        return category.CompletedChaptersCount == 0
            ? model with { OpeningLevel = journalPlaces.GetOpeningLevels(category).Cast<int?>().FirstOrDefault() }
            : model with
            {
                Unlocked = true,
                TriggerUnlockAnimation = isNewsShown && recordsProvider.UnlockedCategories.Contains(category.Id),
                Completed = category.AllChaptersCompleted,
                TriggerCompleteAnimation = isNewsShown && recordsProvider.CompletedCategories.Contains(category.Id),
                Unseen = unseenStateHandler.IsCategoryUnseen(category.Id),
                UnlockedPolaroids = category.CompletedChaptersCount,
            };
    }

    void ForgetNews()
    {
        // News about categories outside this intent stay recorded and go into the count stored
        // below.
        foreach (var id in Intent.Categories.Select(category => category.Id))
        {
            if (recordsProvider.UnlockedCategories.Contains(id)) recordsProvider.RemoveUnlockedCategory(id);
            if (recordsProvider.CompletedCategories.Contains(id)) recordsProvider.RemoveCompletedCategory(id);
        }

        // Read after the removal, so it stores only the leftovers. With 1 left over and 1 added
        // later the difference is 1 and the animations run; with 2 added it is 2 and they don't.
        visitState.Value = NewsCount;
    }

    /// <summary>A place may belong to several categories.</summary>
    void ShowPlaces()
    {
        // Categories with the themes a, b and b, c make 3 places, not 4.
        places.Set("Param0", $"{Intent.Categories.SelectMany(category => category.CompletedChapters).Distinct().Count()}");
        places.Set("Param1", $"{Intent.Categories.SelectMany(category => category.Themes).Distinct().Count()}");
    }

    void LayOut(List<ElementCategoryPolaroidModel> models)
    {
        // Rounds up: 6 models give (6 + 1) / 2 = 3 rows, 7 give 4.
        var rows = (models.Count + Columns - 1) / Columns;
        comingSoon.Active = models.TrueForAll(model => model.Unlocked);
        // Needs comingSoon.Active from the line before. Three rows take 288 + 3 * 594 + 40 = 2110,
        // or 2290 with the notice.
        scrollArea.Content.Box.Size = new(0, HeaderHeight + rows * RowHeight + (comingSoon.Active ? ComingSoonHeight : 0) + BottomMargin);
        // One sticker for each seam between rows, so a single row gets none. The first lies at (6,
        // -862), and the fifth repeats the first picture.
        for (var i = 1; i < rows; i++)
            stickers.Add(Pieces.Picture(Stickers[(i - 1) % Stickers.Length], 88, position: new(i % 2 == 0 ? -6 : 6, -HeaderHeight - i * RowHeight + 20)));
    }

    async Task ScrollToLastUnlocked(CancellationToken stop)
    {
        await Wait.NextFrame(stop);
        var last = Intent.Categories.ToList().FindLastIndex(category => category.CompletedChaptersCount > 0);
        // Puts the lower edge of the last open row at the lower edge of the view. Index 5 is in
        // the third row: 288 + 3 * 594 = 2070, less a view of 1500, scrolls by 570. If nothing is
        // open, -1 becomes 0 and the first row counts.
        var end = HeaderHeight + (Math.Max(0, last) / Columns + 1) * RowHeight - scrollArea.Object.Box.Rect.Height;
        if (end <= 0) return;
        // Vertical scrolling is off while the tween moves the content, so that the two don't pull
        // at the same box.
        scrollArea.Vertical = false;
        await scrollArea.Content.Box.MoveTo(new(0, end), ScrollSeconds).Ease(Ease.Linear);
        scrollArea.Vertical = true;
    }

    void OpenCategory(int id)
    {
        if (Intent.Categories.FirstOrDefault(category => category.Id == id) is not { } category) return;
        PolaroidJournalAnalytics.LogCategoryClick(
            id, unseenStateHandler.HasUnseenCategory, HasUnseenPhoto(category), category.ChaptersCount, category.CompletedChaptersCount);
        Navigation.Push<JournalCategoryScreen, JournalCategoryScreenIntent>(new(categoryAssetProvider.GetCategoryBundle(category.AssetBundleId), category));
    }

    void OnCloseButtonPressed()
    {
        PolaroidJournalAnalytics.LogJournalCloseButton(unseenStateHandler.HasUnseenCategory);
        Close();
    }

    void LogScroll(PointerEvent e)
    {
        if (!hasLoggedScroll) PolaroidJournalAnalytics.LogJournalScroll(unseenStateHandler.HasUnseenCategory);
        hasLoggedScroll = true;
    }

    bool HasUnseenPhoto(TileGameChapterCategory category) => category.CompletedChapters.Any(theme => unseenStateHandler.IsPolaroidUnseen(category.Id, theme));

    void LogJournalShown()
    {
        // The six counts below split these categories without overlap: complete or not, then
        // unseen, seen with an unseen photo, or seen throughout. Together they add up to
        // category_available.
        var open = Intent.Categories.Where(category => category.CompletedChaptersCount > 0).ToList();
        Dictionary<string, int> counts = new() { ["category_available"] = open.Count };
        foreach (var completion in (string[])["complete", "incomplete"])
        {
            var some = open.Where(category => category.AllChaptersCompleted == (completion == "complete")).ToLookup(category => unseenStateHandler.IsCategoryUnseen(category.Id));
            counts[$"category_unseen_{completion}"] = some[true].Count();
            counts[$"category_seen_polaroid_unseen_{completion}"] = some[false].Count(HasUnseenPhoto);
            counts[$"category_seen_polaroid_seen_{completion}"] = some[false].Count(category => !HasUnseenPhoto(category));
        }

        PolaroidJournalAnalytics.LogJournalScreenShown(records.LastLevelPlayedNumber, TileGameAnalytics.GetAnalyticsCompatibleGameType(records.LastPlayedGameType), counts);
    }
}

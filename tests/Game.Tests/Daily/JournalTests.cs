/*
 * Tests the journal's categories and its marks for what the player has not looked at yet. The
 * categories come from a set that the fake web serves, and the highest won level decides which
 * places in them are finished. The journal and the handler for unseen news share one records
 * object and one news object, so a second pair made by Create goes on from the same state. Refresh
 * has to run before the categories can be read.
 */
using Engine;
using Halvark;

namespace Tiles.Tests;

/// <summary>The journal over the built-in places: the harbour ends with level 10, the mountains with 25, the old town with 45.</summary>
public class JournalTests : IDisposable
{
    const string Url = "https://journal.example/set.json";
    /// <summary>
    /// One place stands in two categories, to show that they are counted apart. The null and the
    /// category without places test a set with gaps.
    /// </summary>
    const string Set = """
        {"categories": [
          {"id": 1, "asset_bundles_in_category": ["harbour", "islands"]}, {"id": 11, "asset_bundles_in_category": ["harbour"]},
          {"id": 3, "asset_bundles_in_category": ["mountains", "oldtown"]}, null, {"id": 4}]}
        """;

    readonly TestHost host = new(new() { ExpectsExceptions = true });
    readonly Records records = new();
    readonly PolaroidRecordsProvider news = new();
    readonly TileGameCategorySetManager journal;
    readonly JournalUnseenStateHandler unseen;

    public JournalTests()
    {
        (TileGameConfig.PolaroidsJournalConfig, TileGameConfig.CategorySetConfig) = (new() { Enabled = true }, new() { Url = Url });
        Serve(Url, Set);
        (journal, unseen) = Create();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Finished_places_open_and_fill_their_categories()
    {
        Refresh();
        Assert.False(TileGameCategorySetManager.PolaroidFtueShown);
        // The null is dropped, while the category without a list stays and has nothing finished.
        Assert.Equal([0, 0, 0, 0], journal.Categories!.Select(category => category.CompletedChaptersCount));

        // The levels are won one by one, so each place is finished in its turn.
        foreach (var level in Enumerable.Range(1, 45)) records.MaxLevelNumberWon = level;
        Assert.Equal(["harbour", "harbour", "mountains oldtown", ""], journal.Categories!.Select(category => string.Join(' ', category.CompletedChapters)));
        // A new provider sees what was stored. Category 1 is unlocked by the harbour but not
        // completed, because the islands are missing; the category without places is in neither
        // list.
        Assert.Equal([1, 11, 3], new PolaroidRecordsProvider().UnlockedCategories);
        Assert.Equal([11, 3], new PolaroidRecordsProvider().CompletedCategories);
    }

    [Fact]
    public void All_is_new_at_first_and_then_what_the_player_has_not_looked_at()
    {
        Refresh();
        Assert.True(unseen is { IsJournalUnseen: true, HasUnseenCategory: true, HasUnseenPolaroid: true });

        unseen.OnJournalScreenOpened();
        // Category 11 is left out on purpose: the harbour has then been looked at in category 1
        // but is still new in 11.
        foreach (var id in new[] { 1, 3, 4 }) unseen.SetCategoryWatchedState(id, true);
        Assert.False(unseen.IsPolaroidUnseen(1, "harbour"));
        Assert.True(unseen.IsCategoryUnseen(11) && unseen.IsPolaroidUnseen(11, "harbour"));

        unseen.SetCategoryWatchedState(11, true);
        // Level 10 finishes the harbour, so both categories with it are news again, while 3 and
        // the islands stay as they were looked at.
        records.MaxLevelNumberWon = 10;
        var (_, later) = Create();
        Assert.True(later.IsJournalUnseen && later.IsCategoryUnseen(1) && later.IsCategoryUnseen(11) && !later.IsCategoryUnseen(3));
        Assert.True(later.IsPolaroidUnseen(1, "harbour") && !later.IsPolaroidUnseen(1, "islands"));
    }

    [Theory]
    [InlineData(null)]
    [InlineData("<html>Log in to this network</html>")]
    public void A_set_that_does_not_load_closes_the_journal_and_forgets_nothing(string? answer)
    {
        Refresh();
        records.MaxLevelNumberWon = 10;
        // The new address makes the journal load again and not keep the set it has.
        TileGameConfig.CategorySetConfig = new() { Url = Url + "?2" };
        Serve(Url + "?2", answer);
        Refresh();
        Assert.False(TileGameCategorySetManager.PolaroidsJournalEnabled);
        // The journal is closed, but the news from level 10 must still be there when a set loads
        // again.
        Assert.True(unseen.IsCategoryUnseen(1));

        // The failed address is asked again at the next refresh, and the finished place is counted
        // as before.
        Serve(Url + "?2", Set);
        Refresh();
        Assert.True(TileGameCategorySetManager.PolaroidsJournalEnabled && unseen.IsCategoryUnseen(1));
        Assert.Equal(1, journal.Categories![0].CompletedChaptersCount);
    }

    [Fact]
    public void A_category_that_is_gone_leaves_no_news_behind()
    {
        Refresh();
        TileGameConfig.CategorySetConfig = new() { Url = Url + "?2" };
        Serve(Url + "?2", """{"categories": []}""");
        Refresh();
        // At first all categories are unseen, so without clearing up the mark would stay on with
        // nothing left to look at.
        Assert.False(unseen.HasUnseenCategory);
    }

    /// <summary>
    /// No set means no answer at all; any text, even a page that is not JSON, arrives with status
    /// 200.
    /// </summary>
    void Serve(string url, string? set) => host.Web.On("GET", url, _ => set == null ? WebAnswer.None("gone") : WebAnswer.Received(200, set));

    void Refresh() => host.Complete(journal.RefreshCurrentCategories());

    (TileGameCategorySetManager, JournalUnseenStateHandler) Create()
    {
        // The chapters have to be resolved before the journal is built on them.
        var levels = new TileGameChapterLevelManager(FileDownloader.Instance);
        levels.ResolveCurrentConfig();
        var manager = new TileGameCategorySetManager(news, levels, records, FileDownloader.Instance, new());
        return (manager, new(manager));
    }
}

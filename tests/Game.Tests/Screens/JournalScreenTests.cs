/*
 * Checks the journal, its button on the map and the photos inside a category. Open pushes the
 * journal with categories made by Category, which counts places as done unless they are on its
 * short list of undone ones. The cells and photos then carry models whose flags and opening levels
 * are compared, and the records of news must be empty once the journal has shown them.
 */
using Engine;

namespace Tiles.Tests;

public class JournalScreenTests
{
    /// <summary>Of more than one piece of news none is played, and none comes again.</summary>
    [Theory]
    [InlineData(new[] { 1 }, new int[0], 1)]
    [InlineData(new[] { 1 }, new[] { 2 }, 0)]
    public void The_journal_plays_its_news_once(int[] unlocked, int[] completed, int shown)
    {
        using var game = new RunningGame((_, level) => level == 27);
        var news = game.Get<PolaroidRecordsProvider>();
        // Walks over a copy, because the loop removes from the collection it reads. Old news would
        // otherwise change how many pieces there are.
        foreach (var id in news.UnlockedCategories.ToList()) news.RemoveUnlockedCategory(id);
        foreach (var id in unlocked) news.AddUnlockedCategory(id);
        foreach (var id in completed) news.AddCompletedCategory(id);

        var cells = Open(game, Category(1, "harbour", "lake"), Category(2, "harbour", "mountains"), Category(3, "lake"));
        // Three categories still give six cells; the rest are places that remain locked.
        Assert.Equal(6, cells.Count);
        // One piece of news is played, but with one unlocked and one completed category neither
        // is.
        Assert.Equal(shown, cells.Count(cell => cell.Model.TriggerUnlockAnimation || cell.Model.TriggerCompleteAnimation));
        Assert.Equal([true, true, false, false, false, false], cells.Select(cell => cell.Model.Unlocked));
        // The second category is complete because harbour and mountains are both done, while the
        // first still lacks the lake.
        Assert.Equal([false, true, false], cells.Take(3).Select(cell => cell.Model.Completed));
        Assert.Equal(105, cells[2].Model.OpeningLevel);
        Assert.Empty(news.UnlockedCategories.Concat(news.CompletedCategories));
        game.Advance(3);
    }

    [Fact]
    public void The_first_place_that_is_done_opens_the_journal()
    {
        using var game = new RunningGame((_, level) => level == 10);
        game.OpenLevel();
        game.WinLevel();
        game.Advance(8);
        Assert.Equal((false, false), Button(game));
        game.Click("rewards/claim");

        // Polls for up to 30 seconds, since the button and its pip appear only after the reward
        // has been claimed and its animations have run.
        for (var i = 0; i < 60 && Button(game) != (true, true); i++) game.Advance(0.5);
        Assert.Equal((true, true), Button(game));
        game.Advance(6);
        game.Click("tiles_unlocked/collect");
        game.Advance(3);
        game.Click(game.Find<JournalButton>().Object);
        game.Advance(0.5);
        var cell = game.TopScreen.Object.Below<ElementCategoryPolaroid>().First();
        Assert.True(cell.Model is { Unlocked: true, Unseen: true, TriggerUnlockAnimation: true });

        game.Click("Map");
        // Having looked into the journal takes the pip away, but the button stays.
        Assert.Equal((true, false), Button(game));

        static (bool IsShown, bool HasPip) Button(RunningGame game)
        {
            var shown = game.Find<JournalButton>().Object.Below<Image>().Select(image => image.Sprite).ToList();
            return (shown.Contains(Art.Journal), shown.Contains(Art.Pip));
        }
    }

    [Fact]
    public void Photos_lead_to_their_own_place_also_when_they_share_a_picture()
    {
        using var game = new RunningGame((_, level) => level == 46);
        var config = game.Get<ITileGameChapterLevelManager>().ChaptersConfig!;

        // Two places whose own look is not there yet.
        foreach (var chapter in (int[])[0, 1]) config.Chapters![chapter].Config!.Theme = $"far{chapter}";
        // With equal ids the two places share one picture, so a photo that found its place by
        // picture would open the wrong one.
        config.Chapters![1].Id = config.Chapters[0].Id;
        var cells = Open(game, Category(7, "far0", "far1", "gone", "islands", "oldtown"));
        game.Click(cells[0].Object);
        game.Advance(1);
        Assert.IsType<JournalCategoryScreen>(game.TopScreen);

        var photos = game.TopScreen.Object.Below<ElementPhotoContainer>().ToList();
        // Places that are done come first in their given order. The two undone ones, gone and
        // islands, follow without a theme, and only one of them has a level at which it opens.
        Assert.Equal(["far0", "far1", "oldtown", "", ""], photos.Select(photo => photo.Model.Theme));
        Assert.Equal([null, null, null, 70, null], photos.Select(photo => photo.Model.OpeningLevel));
        Assert.Same(photos[0].Model.Polaroid, photos[1].Model.Polaroid);
        game.Click(photos[1].Object);
        game.Advance(0.5);
        // The second photo must show its own place, although its picture is the same object as
        // that of the first.
        Assert.Equal("Mountains", game.TopScreen.Object.Below<Label>().Single().Text);

        game.Press(Key.Escape);
        game.Click("Map");
        Assert.IsType<HomeScreen>(game.TopScreen);
    }

    /// <summary>
    /// Returns the cells in the order of the tree, which the tests rely on when they pick one by
    /// index.
    /// </summary>
    static List<ElementCategoryPolaroid> Open(RunningGame game, params TileGameChapterCategory[] categories)
    {
        var screen = game.Screens.Push<JournalScreen, JournalScreenIntent>(new(categories));
        game.Advance(0.5);
        return [.. screen.Object.Below<ElementCategoryPolaroid>()];
    }

    /// <summary>With the photos of those places that are done in the game.</summary>
    static TileGameChapterCategory Category(int id, params string[] themes) =>
        new(new() { Id = id, LocalizationKey = "journal/title", AssetBundlesInCategory = [.. themes] }, themes.Where(theme => theme is not ("lake" or "islands" or "gone")));
}

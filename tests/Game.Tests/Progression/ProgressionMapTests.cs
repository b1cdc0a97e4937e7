/*
 * Runs the whole game and examines the level map through its scene objects. A test starts a
 * RunningGame, whose predicate picks the level that the player has reached, then clicks, drags or
 * moves the camera and lets game time pass with Advance before it looks. Scenery, nodes and labels
 * are found by type in the live scene, so the expectations hold for what is really built there.
 */
using System.Numerics;
using Engine;

namespace Tiles.Tests;

/// <summary>The map as a player has it.</summary>
public class ProgressionMapTests
{
    [Fact]
    public void A_tap_starts_the_level_unless_it_is_closed()
    {
        // Level 4 is reached, so 5 is closed and its tap must leave the home screen on top, while
        // 2 is open and starts.
        using var game = new RunningGame((_, level) => level == 4);
        game.Click(Node(game, 5).Token.Button.Object);
        game.Advance(6);
        Assert.IsType<HomeScreen>(game.TopScreen);

        game.Click(Node(game, 2).Token.Button.Object);
        game.Advance(6);
        Assert.Equal(2, game.Get<IGameModel>().LevelNumber);
    }

    /// <summary>
    /// Scenery is compared by name and world position at three moments: at the start, at level 1,
    /// and back at the first place.
    /// </summary>
    [Fact]
    public void Scenery_that_scrolls_out_and_back_looks_the_same()
    {
        using var game = new RunningGame((_, level) => level == 100);
        var map = game.Find<ProgressionMap>();
        var (place, before) = (map.Model.FocusPosition, Things());
        Assert.NotEmpty(before);

        map.MapCameraController.SetCameraToPosition(map.GetLevelNodeModel(1)!.Position);
        game.Advance(0.1);
        // Without this the test would also pass if the camera had not moved far enough to exchange
        // the scenery.
        Assert.Empty(before.Intersect(Things()));

        map.MapCameraController.SetCameraToPosition(place);
        game.Advance(0.1);
        Assert.Equal(before, Things());

        // Sorted by text, because the order in which the scene yields the elements may change when
        // they are built again.
        List<(string, Vector3)> Things() => [.. game.FindAll<MapSegmentElement>().Select(thing => (thing.Object.Name, thing.Object.WorldPosition)).OrderBy(thing => thing.ToString())];
    }

    [Fact]
    public void Nothing_stands_on_the_way()
    {
        using var game = new RunningGame((_, level) => level == 60);
        var map = game.Find<ProgressionMap>();
        var nodes = map.LevelNodesContainer.LevelNodes.Values;
        // Only things with a radius above 40 count as obstacles. The list must not be empty, since
        // Assert.All passes on an empty one.
        var things = game.FindAll<MapSegmentElement>().Where(thing => thing.Radius > 40).ToList();
        Assert.NotEmpty(things);
        Assert.All(things, thing => Assert.All(nodes, node => Assert.True(Vector3.Distance(node.Position, thing.Object.WorldPosition) > 100)));
    }

    /// <summary>
    /// Level 8 is reached, and the limit is measured from the node of level 10. Two drags of 550
    /// pull the focus past its resting place, 150 above that node, but no further than 351 above
    /// it; two seconds later it has sprung back.
    /// </summary>
    [Fact]
    public void The_camera_springs_back_above_the_place_that_the_player_has_reached()
    {
        using var game = new RunningGame((_, level) => level == 8);
        var map = game.Find<ProgressionMap>();
        var end = map.GetLevelNodeModel(10)!.Position.Y;

        Drag(from: 700, to: 150);
        Drag(from: 700, to: 150);
        Assert.InRange(map.Model.FocusPosition.Y, end, end + 351);
        game.Advance(2);
        Assert.Equal(end + 150, map.Model.FocusPosition.Y, 1f);

        // While the block is held a drag must not move the camera, so the focus stays where it
        // came to rest.
        using (game.Get<Blocks>().MapCameraBlock.Hold("test")) Drag(from: 150, to: 700);
        Assert.Equal(end + 150, map.Model.FocusPosition.Y, 1f);

        void Drag(int from, int to) => game.Drag(new(270, from), new(270, to));
    }

    /// <summary>At level 6 the map rests where it would be half behind them.</summary>
    [Theory]
    [InlineData(6, 0)]
    [InlineData(7, 1)]
    public void The_sign_of_the_next_place_is_seen_below_the_coins_or_not_at_all(int reached, float alpha)
    {
        using var game = new RunningGame((_, level) => level == reached);
        game.Advance(1);
        Assert.Equal(alpha, game.Find<LockedChapterBand>().Object.Below<UiGroup>().Single(group => group.Object.Name == "Paper").Alpha);
    }

    /// <summary>
    /// The theme "moon" has no assets, so the provider must answer with one of the fallback themes
    /// and must not report newly loaded ones.
    /// </summary>
    [Fact]
    public void A_chapter_whose_look_is_missing_shows_a_built_in_one()
    {
        using var game = new RunningGame();
        var themes = game.Get<IThemeAssetsProvider>();
        var chapter = new TileGameChapterConfig { Id = 99, Config = new() { Theme = "moon" } };
        Assert.Contains(themes.GetThemeForChapter(chapter), game.Get<ThemeAssetsContainer>().FallbackThemeAssets);
        Assert.False(themes.CheckNewThemesLoaded());
    }

    [Fact]
    public void A_chapter_without_levels_leaves_the_next_one_in_its_place()
    {
        using var game = new RunningGame((_, level) => level == 4);
        var config = game.Get<ITileGameChapterLevelManager>().ChaptersConfig!;
        // The chapter has no levels and stands second. Initialize has to run after the insertion
        // so that the chapters are worked out anew, and the map is cleared and shown again because
        // it was built from the earlier list.
        config.Chapters!.Insert(1, new() { Id = 99, Name = "nowhere", Config = new() });
        config.Initialize();
        game.Get<MapPresenter>().Map.Clear(destroyExisting: true);
        game.Get<NavigationHelper>().ShowMap("Test", -1).Forget();
        game.Advance(4);
        Assert.Equal(config.Chapters.Where(chapter => chapter.LevelsCount > 0), game.Find<ProgressionMap>().Model.Themes.Select(theme => theme.ChapterConfig));
    }

    [Fact]
    public void Each_place_has_a_name_in_every_language_that_fits_its_card()
    {
        using var game = new RunningGame();
        var (card, language) = (game.Find<LockedChapterBand>(), game.Get<Language>());
        // The first chapter is left out, as the card announces a place that is still locked.
        foreach (var chapter in game.Get<ITileGameChapterLevelManager>().ChaptersConfig!.Chapters!.Skip(1))
        {
            card.SetChapter(chapter.Name, 105, 1);
            foreach (var code in game.Get<LanguageSelector>().Languages)
            {
                language.Code = code;
                game.Advance(0.02);
                // Without fallBack: false a missing translation could be hidden by the text of
                // another language.
                Assert.NotNull(language.Translate($"place/{chapter.Name}", code, fallBack: false));
                Assert.All(card.Object.Below<Label>(), label => Assert.True(label.Min.X <= label.Object.Box.Rect.Width, $"{code}: {label.Text}"));
            }
        }
    }

    /// <summary>
    /// Single throws when no node or more than one shows the level, so a test cannot click a wrong
    /// one.
    /// </summary>
    static LevelNode Node(RunningGame game, int level) => game.FindAll<LevelNode>().Single(node => node.Level == level);
}

/*
 * Starts levels from the map through RunningGame and checks which scene, screen and level the
 * player ends up with when a start fails, comes twice, comes too early or finds no usable level.
 * Tests that swap a scene recipe or a stored level do so before OpenLevel, since the start reads
 * them. Advance then gives the change of scenes its time.
 */
using Engine;

namespace Tiles.Tests;

/// <summary>The ways from the map into a level.</summary>
public class MapGameTests
{
    [Fact]
    public void A_start_that_failed_can_be_tried_again()
    {
        using var game = new RunningGame(expectsExceptions: true);
        var scenes = App.Current.Scenes;
        // The later registration takes the place of this one, so only the first opening throws.
        scenes.Register(GameScene.Recipe with { Build = _ => throw new InvalidOperationException("It broke.") });
        game.OpenLevel();
        Assert.Equal(TileGameScenes.MetaScene, scenes.Current!.Name);

        scenes.Register(GameScene.Recipe);
        game.OpenLevel();
        Assert.Equal(1, game.Get<IGameModel>().LevelNumber);
    }

    [Fact]
    public void Closed_levels_stay_closed_and_of_two_taps_one_counts()
    {
        using var game = new RunningGame();
        var map = game.Get<MapGame>();
        map.PlayLevelFromMap(2);
        game.Advance(6);
        Assert.Equal(TileGameScenes.MetaScene, App.Current.Scenes.Current!.Name);

        map.PlayLevelFromMap(1);
        // No time has passed since the tap on level 1, so this request for level 2 has to be
        // dropped.
        map.PlayLevel(2, "Map", "");
        game.Advance(6);
        Assert.Equal(1, game.Get<IGameModel>().LevelNumber);
    }

    [Fact]
    public void Whoever_wants_the_next_level_before_the_map_is_there_gets_a_whole_one()
    {
        using var game = new RunningGame((_, level) => level == 5);
        game.OpenLevel();
        game.Get<GameProcess>().ExitGame("Settings").Forget();
        var hasLeft = false;
        // At most 600 frames, ten seconds of play, so a game that does not come cannot hang the
        // test.
        for (var frames = 0; frames < 600; frames++)
        {
            game.Frame(1 / 60.0);
            var isGame = App.Current.Scenes.Current!.Name == TileGameScenes.GameScene;
            // The old game scene is still current in the first frames. A game scene counts as the
            // new one only after another scene has been seen.
            hasLeft |= !isGame;
            if (hasLeft && isGame) break;
            // Asked in each frame in which the map scene is current, so the first request comes as
            // early as it can.
            if (App.Current.Scenes.Current.Name == TileGameScenes.MetaScene) game.Get<MapGame>().PlayNextNewLevel("Map", "");
        }

        game.Advance(8);
        game.TakeNoBoosters();
        Assert.Equal(5, game.Get<IGameModel>().LevelNumber);
        Assert.NotEmpty(game.FindAll<BaseTileView>());
        Assert.IsType<GameScreen>(game.TopScreen);
    }

    [Fact]
    public void The_back_key_opens_nothing_behind_the_closed_cover()
    {
        using var game = new RunningGame();
        game.OpenLevel();
        game.Advance(4);
        game.Get<ITransitionsView>().Show();
        game.Advance(0.35);
        game.Press(Key.Escape);
        Assert.IsType<GameScreen>(game.TopScreen);
        game.Advance(1);
        game.Press(Key.Escape);
        Assert.IsType<SettingsScreen>(game.TopScreen);
    }

    /// <summary>
    /// Each row is the text of the stored level file. The later rows lack the data or hold null or
    /// empty values in it.
    /// </summary>
    [Theory]
    [InlineData("""{"id":1,"type":"classic","data":{"ls":[{"c2":"76e4t"}],"tt":[4]}}""")]
    [InlineData("""{"id":1}""")]
    [InlineData("""{"id":1,"data":null}""")]
    [InlineData("""{"id":1,"data":{"ls":[null],"tt":null}}""")]
    [InlineData("""{"id":1,"data":{"ls":[{}],"tt":[]}}""")]
    public void A_level_that_nobody_can_win_gives_way_to_the_built_in_one(string stored)
    {
        using var game = new RunningGame(expectsExceptions: true);
        var pack = game.Get<ITileGameChapterLevelManager>().ChaptersConfig!.GetLevelPack(1)!;
        pack.FileUrl = "https://levels.example/1.jsonl";
        // The path follows from FileUrl, so the address is set first. A file lying there counts as
        // already downloaded.
        var path = Halvark.FileDownloader.Instance.LocalFilenameForUrl(pack.FileUrl);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, stored);
        game.OpenLevel();
        Assert.True(game.Get<IGameModel>().Game!.Board.TilesCount > 4);

        // Or each try would download it again.
        Assert.True(File.Exists(path));
    }

    [Fact]
    public void A_missing_level_leads_from_a_game_to_the_map_which_says_why()
    {
        using var game = new RunningGame();
        game.OpenLevel();
        // Asking for the level is what sends the player to the map, besides returning null.
        Assert.Null(game.Get<MapLevelProvider>().GetLevel(100_000));
        game.Advance(8);
        Assert.Equal(TileGameScenes.MetaScene, App.Current.Scenes.Current!.Name);
        Assert.IsType<LevelDownloadingScreen>(game.TopScreen);
        game.TopScreen.Close();
        game.Advance(1);
        game.OpenLevel();
        Assert.Equal(1, game.Get<IGameModel>().LevelNumber);
    }

    [Fact]
    public void With_each_visit_the_map_asks_again_for_looks_that_did_not_come()
    {
        using var game = new RunningGame((_, level) => level == 3);
        game.OpenLevel();
        var updates = 0;
        // Subscribed after the first visit to the map, so only the updates of the second one are
        // counted.
        game.Get<ProgressionMapAssetBundles>().AssetBundlesUpdated += () => updates++;
        game.Get<GameProcess>().ExitGame("Settings").Forget();
        game.Advance(5);
        Assert.Equal(1, updates);
    }
}

/*
 * Plays the guided first level, the lessons for power-ups and the popup for kinds of levels in a
 * whole running game, with simulated time in place of a player's. A test starts a RunningGame at
 * the level it needs, opens that level, lets time pass so that a lesson can come up, and then taps
 * what the lesson leaves free. Afterwards it looks at the top screen, the saved marks and the
 * blocks on tiles and buttons. The helpers at the end find and tap the free tile; they count on a
 * lesson leaving exactly one, and fail if there are none or several.
 */
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles.Tests;

/// <summary>How new players learn the game.</summary>
public class TutorialTests
{
    /// <summary>
    /// The order carries meaning: AtUnlockLevel turns a position into a level, and the test in
    /// which all three open at one level expects the lessons in this sequence. Reordering the
    /// entries breaks both.
    /// </summary>
    static readonly string[] UnlockOrder = [PowerUpConstants.PowerUpUndo, PowerUpConstants.PowerUpShuffle, PowerUpConstants.PowerUpMagicMatch];

    [Fact]
    public void Three_taps_lead_to_the_first_match_and_the_level_goes_on()
    {
        using var game = RunningGame.ForNewPlayer();
        game.Click(game.Find<ButtonVisuals>().Object);
        // Six seconds pass in about 120 small frames, with a look at the speakers after each one.
        // A single long step could skip over a short tap sound that plays while the hand is being
        // filled without the player.
        for (var time = 0.0; time < 6; time += 0.05)
        {
            game.Frame(0.05);
            Assert.DoesNotContain(SoundManager.Instance!.Object.Below<Speaker>(), speaker => speaker.IsPlaying && speaker.Sound!.Name == "tap");
        }

        var played = game.Get<IGameModel>().Game!;
        // Three tiles lie in the hand before the player has tapped anything.
        Assert.Equal(3, played.Hand.Tiles.Count);
        TapThreeTiles(game, played);
        Assert.IsType<GameScreen>(game.TopScreen);
        // Three again, after three taps and one match. With a, b, c in the hand, tapping b, c and
        // c makes a, b, b, c, c, c; the three c go and a, b, b remain.
        Assert.Equal(3, played.Hand.Tiles.Count);
        Assert.True(game.Get<TutorialHelper>().WasTutorialShown);
        AssertNothingIsBlocked(game, played);
        game.WinLevel();
    }

    [Fact]
    public void The_settings_lead_through_it_once_more_and_then_to_the_map()
    {
        // The predicate picks the level to start at, here 5, so this player already has progress
        // that the repeated tutorial could spoil.
        using var game = new RunningGame((_, level) => level == 5);
        game.Click("Settings");
        game.Click("settings/tutorial");
        game.Advance(8);
        var played = game.Get<IGameModel>().Game!;
        TapThreeTiles(game, played);
        AssertNothingIsBlocked(game, played);

        game.WinLevel();
        game.Advance(8);
        Assert.IsType<HomeScreen>(game.TopScreen);
        // Winning the repeated tutorial must not count as winning level 5, so the highest unlocked
        // level stays at 5. The pause must be lifted too, since the way here led through the
        // settings.
        Assert.Equal((5, false), (game.Get<Records>().MaxMapLevelUnlocked, game.Get<GamePause>().IsPaused));
    }

    [Fact]
    public void A_new_player_can_be_led_into_the_first_level_without_the_map()
    {
        // The remote setting replaces the click on the button of the map: no input follows, only
        // time passes before the tutorial is expected.
        using var game = RunningGame.ForNewPlayer(settings: """{"flow_after_splash_screen": "tutorial"}""");
        game.Advance(4);
        Assert.IsType<MainTutorialScreen>(game.TopScreen);
        // The splash screen is looked for below the lasting root, because a check of the top
        // screen alone would not notice one that had stayed there.
        Assert.Empty(Engine.App.Current.Scenes.Lasting.Root.Below<SplashScreen>());

        // The task is not awaited. It gets its frames from the Advance that follows, and the
        // screen check after that shows whether it came to its end.
        game.Get<GameProcess>().ExitGame("Settings").Forget();
        game.Advance(6);
        Assert.IsType<HomeScreen>(game.TopScreen);
    }

    [Fact]
    public void Whoever_leaves_in_the_middle_begins_anew()
    {
        using var game = RunningGame.ForNewPlayer();
        game.OpenLevel();
        game.Get<GameProcess>().ExitGame("Settings").Forget();
        game.Advance(6);
        // The mark may be set only by finishing the lesson; set any earlier, it would keep the
        // lesson from coming back in the second half of this test.
        Assert.False(game.Get<TutorialHelper>().WasTutorialShown);
        Assert.False(game.Get<Blocks>().CoinBalanceBarBlock.IsBlocked);

        // Runs the start of the app once more within the same game, so that what was saved or left
        // blocked by the broken-off lesson is still in effect.
        game.Get<MapGame>().AppStart().Forget();
        game.Advance(2);
        game.OpenLevel();
        Assert.IsType<MainTutorialScreen>(game.TopScreen);
    }

    [Theory]
    [InlineData(PowerUpConstants.PowerUpUndo)]
    [InlineData(PowerUpConstants.PowerUpShuffle)]
    [InlineData(PowerUpConstants.PowerUpMagicMatch)]
    public void A_power_up_is_handed_over_and_used_once(string type)
    {
        using var game = AtUnlockLevel(type);
        game.OpenLevel();
        game.Advance(2);
        var played = game.Get<IGameModel>().Game!;
        // Undo needs a move that it can take back, so a tile is tapped first. Its button must
        // already be fully visible at that point.
        if (type == PowerUpConstants.PowerUpUndo)
        {
            Assert.Equal(1, game.FindAll<PowerUpView>().Single(view => view.Type == type).Object.Get<UiGroup>()!.Alpha);
            TapOpenTile(game);
        }

        var powerUp = game.Get<PowerUpsProvider>().GetPowerUp(type)!;
        var gift = TileGameConfig.PowerUpUnlockers.GetUnlocker(type).FreePowerUpCount;
        // During the lesson the player holds one more than the configured gift, and that one pays
        // for the guided use. With a gift of 2 the count is 3 here and 2 after the click, so the
        // lesson costs nothing of the gift.
        Assert.Equal(gift + 1, powerUp.Count);
        // The recorder is put in only now, so the events from opening the level and handing over
        // the gift stay out of the counts below.
        var events = new EventRecorder();
        Halvark.SDK.Analytics.SetTrackers(events);
        game.Click(game.FindAll<PowerUpView>().Single(view => view.Type == type).Object);
        game.Advance(3);
        Assert.Equal(gift, powerUp.Count);
        Assert.IsType<GameScreen>(game.TopScreen);
        AssertNothingIsBlocked(game, played);

        // It is no use by the player.
        Assert.Single(events, e => e.Name == "Item_Transaction");
        Assert.DoesNotContain(events, e => e.Name.StartsWith("First_", StringComparison.Ordinal));
    }

    [Fact]
    public void The_hand_that_points_at_a_tile_leaves_with_it()
    {
        using var game = AtUnlockLevel(PowerUpConstants.PowerUpUndo);
        game.OpenLevel();
        game.Advance(2);
        // The list is made before the tap, so that the same hands are examined afterwards, even if
        // a later search would find others.
        var hands = game.FindAll<TutorialPointer>().Select(pointer => pointer.Object.Get<UiGroup>()!).ToList();
        Assert.Single(hands, hand => hand.Alpha == 1);

        game.Click(ViewOf(game, game.Get<IGameModel>().Game!.Board.Single(tile => !tile.IsInteractionBlocked)));
        // The short time is the point: the hand has to vanish together with the tile, not at some
        // later step of the lesson.
        game.Advance(0.2);
        Assert.All(hands, hand => Assert.Equal(0, hand.Alpha));
    }

    [Fact]
    public void Power_ups_that_open_at_one_level_are_explained_one_after_another()
    {
        // Shuffle and magic match are moved down to level 2, where undo opens anyway, so three
        // lessons fall due in one level.
        using var game = RunningGame.ForNewPlayer(2, """{ "power_up_unlock_configs": { "powerup_shuffle": { "level": 2 }, "powerup_magicmatch": { "level": 2 } } }""");
        game.OpenLevel();
        foreach (var type in UnlockOrder)
        {
            // A lesson needs time to come up before its button can be clicked, and the longer wait
            // at the end of the loop lets it finish before the next one is expected.
            game.Advance(2);
            if (type == PowerUpConstants.PowerUpUndo) TapOpenTile(game);
            game.Click(game.FindAll<PowerUpView>().Single(view => view.Type == type).Object);
            game.Advance(3);
        }

        AssertNothingIsBlocked(game, game.Get<IGameModel>().Game!);
    }

    [Fact]
    public void A_lesson_ends_also_behind_what_the_player_opens_at_its_end()
    {
        using var game = AtUnlockLevel(PowerUpConstants.PowerUpShuffle);
        game.OpenLevel();
        game.Advance(2);
        game.Click(game.FindAll<PowerUpView>().Single(view => view.Type == PowerUpConstants.PowerUpShuffle).Object);
        // The settings are opened straight after the click, with no Advance between, so the lesson
        // has to end underneath another screen.
        var settings = game.Screens.Push<SettingsScreen, SettingsIntent>(new() { State = SettingsScreenStates.Game });
        game.Advance(3);
        // The end of the lesson must neither close the settings nor put something over them.
        Assert.Equal(settings, game.TopScreen);
        settings.Close();
        game.Advance(2);
        Assert.IsType<GameScreen>(game.TopScreen);
        AssertNothingIsBlocked(game, game.Get<IGameModel>().Game!);
    }

    /// <summary>Such as the news that a payment has failed.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_lesson_begins_when_nothing_lies_over_the_game(int level)
    {
        using var game = RunningGame.ForNewPlayer(level);
        game.Click(game.Find<ButtonVisuals>().Object);
        while (game.Screens.Stack is not [GameScreen]) game.Frame(0.02);
        game.Advance(1);
        // At level 2 the popup about boosters comes before the lesson and is left with Play. Level
        // 1 goes on without it.
        if (level > 1) game.Click("Play");
        var popup = game.Screens.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent());
        // Far longer than a lesson takes to appear otherwise, so a lesson that did not wait for
        // the popup would show up here.
        game.Advance(8);
        Assert.Equal(popup, game.TopScreen);

        popup.Close();
        game.Advance(2);
        // Which lesson was waiting depends on the level: the first match at level 1, the unlocking
        // of undo at level 2.
        Assert.Equal(level == 1 ? typeof(MainTutorialScreen) : typeof(PowerUpUnlockScreen), game.TopScreen.GetType());
    }

    [Fact]
    public void The_hint_of_the_first_lesson_goes_also_behind_a_popup()
    {
        using var game = RunningGame.ForNewPlayer();
        game.OpenLevel();
        var played = game.Get<IGameModel>().Game!;
        // TapThreeTiles is not used here because it lets time pass after the last tap. The popup
        // has to be pushed right after the third one, before the hint has gone.
        for (var tap = 0; tap < 3; tap++)
        {
            game.Advance(1);
            game.Click(ViewOf(game, played.Board.Single(tile => !tile.IsInteractionBlocked)));
        }

        var popup = game.Screens.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent());
        game.Advance(2);
        popup.Close();
        game.Advance(1);
        Assert.IsType<GameScreen>(game.TopScreen);
        AssertNothingIsBlocked(game, played);
    }

    /// <summary>The server has moved their levels down, or a mark was lost.</summary>
    [Fact]
    public void Power_ups_of_past_levels_are_open_without_a_lesson()
    {
        // Level 7 lies above the levels 2 to 4 at which the three power-ups open, so their lessons
        // were passed over and never played.
        using var game = RunningGame.ForNewPlayer(7);
        game.OpenLevel();
        Assert.IsNotType<PowerUpUnlockScreen>(game.TopScreen);
        Assert.All(game.Get<PowerUpsUnlockerProvider>().AllUnlockers, unlocker => Assert.True(unlocker.IsUnlocked));
    }

    [Fact]
    public void Whoever_leaves_with_the_gift_gets_it_once_and_finds_the_power_up_open()
    {
        using var game = AtUnlockLevel(PowerUpConstants.PowerUpShuffle);
        game.OpenLevel();
        game.Get<GameProcess>().ExitGame("Settings").Forget();
        game.Advance(6);
        // Counted after leaving, so the gift of the broken-off lesson is already included. A
        // second gift on reopening would make the later count differ.
        var count = game.Get<IInventory>().GetItemCount(PowerUpConstants.PowerUpShuffle);

        game.OpenLevel();
        Assert.IsType<GameScreen>(game.TopScreen);
        Assert.Equal(count, game.Get<IInventory>().GetItemCount(PowerUpConstants.PowerUpShuffle));
        Assert.True(game.Get<PowerUpsUnlockerProvider>().Get(PowerUpConstants.PowerUpShuffle)!.IsUnlocked);
    }

    [Theory]
    [InlineData("Yes")]
    [InlineData("")]
    public void A_kind_of_level_is_explained_once_however_the_popup_is_closed(string button)
    {
        using var game = new RunningGame();
        game.OpenLevel();
        var reminders = game.Get<Blocks>().PowerUpReminderBlock;
        var tutorial = new LevelTypeTutorial(game.Screens, game.Get<IGameModel>(), game.Get<Blocks>(), LevelType.Goals, "test_shown", "Test", "goals_tutorial_popup");
        // The task is kept and not awaited, since it completes only once the popup is closed,
        // which happens further down.
        var shown = tutorial.TryShow();
        game.Advance(1);
        Assert.True(reminders.IsBlocked);
        Assert.IsType<LevelTypePopup>(game.TopScreen);
        // One case closes the screen from code, the other through its button; both must complete
        // the task and lift the block on reminders.
        if (button == "") game.TopScreen.Close();
        else game.Click(button);
        game.Advance(1);
        Assert.Equal((true, false), (shown.IsCompleted, reminders.IsBlocked));
        // The second call has to be complete at once, which it can only be if it does not wait for
        // a popup again.
        Assert.True(tutorial.TryShow().IsCompleted);
    }

    [Fact]
    public void Every_classic_level_can_be_prepared_and_an_unfit_board_stays_as_it_was()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Frame(0);
        var tiles = new TestTiles();
        foreach (var level in TestLevels.BuiltIn().Where(level => level.Type == LevelType.Classic).Take(40))
        {
            var board = new HeadlessGame(level, seed: 3).Game.Board;
            // The tiles joined as text serve as a snapshot, so a tile that was changed, moved or
            // taken away shows up as a different string.
            var before = string.Concat(board);
            var info = new TutorialBoardConfigurator(tiles.Factory).PrepareBoardForTutorial(board, seed: 1);
            if (info == null)
            {
                Assert.Equal(before, string.Concat(board));
                continue;
            }

            var hand = info.TilesToBePlacedInHand.Select(tile => tile.TileIcon).ToList();
            Assert.Equal(3, hand.Distinct().Count());
            // The tiles for the hand leave the board first, since they may lie on the highlighted
            // ones; only then is it fair to ask whether those can be selected.
            foreach (var tile in info.TilesToBePlacedInHand) board.RemoveTile(tile);
            Assert.All(info.TilesToBeHighlighted, tile => Assert.True(tile.IsSelectable));
            // With a, b, c in the hand the highlighted tiles must be b, c, c in this order. The
            // first two taps only make pairs, and the third completes the set of c.
            Assert.Equal([hand[1], hand[2], hand[2]], info.TilesToBeHighlighted.Select(tile => tile.TileIcon));
        }
    }

    /// <summary>
    /// Position plus 2 gives the level: undo 2, shuffle 3, magic match 4. A type that is not in the
    /// list has position -1 and would start level 1 without any error.
    /// </summary>
    static RunningGame AtUnlockLevel(string type) => RunningGame.ForNewPlayer(Array.IndexOf(UnlockOrder, type) + 2);

    /// <summary>
    /// Compares the tile of each view with the given one and fails unless exactly one view shows
    /// it.
    /// </summary>
    static SceneObject ViewOf(RunningGame game, Tile tile) => game.FindAll<BaseTileView>().Single(view => view.Tile == tile).Object;

    /// <summary>
    /// Works only while a lesson blocks all tiles but one; on a free board Single throws.
    /// </summary>
    static void TapOpenTile(RunningGame game)
    {
        game.Click(ViewOf(game, game.Get<IGameModel>().Game!.Board.Single(tile => !tile.IsInteractionBlocked)));
        game.Advance(1);
    }

    /// <summary>
    /// Checks before each tap that one tile is open and not darkened, and taps that one. The tiles
    /// are read anew each time, because a tap moves the opening on to another tile.
    /// </summary>
    static void TapThreeTiles(RunningGame game, IGame played)
    {
        for (var tap = 0; tap < 3; tap++)
        {
            var open = played.Board.Where(tile => !tile.IsInteractionBlocked).ToList();
            Assert.False(Assert.Single(open).IsDarkened);
            game.Click(ViewOf(game, open[0]));
            game.Advance(1);
        }

        // One more second lets the match of the third tap and the end of the lesson play out
        // before the caller checks anything.
        game.Advance(1);
    }

    /// <summary>
    /// Looks at the places a lesson blocks: tiles of the board, the coin bar and the settings
    /// button. Call it only after enough time for the lesson to end.
    /// </summary>
    static void AssertNothingIsBlocked(RunningGame game, IGame played)
    {
        var blocks = game.Get<Blocks>();
        Assert.DoesNotContain(played.Board, tile => tile.IsInteractionBlocked || tile.IsDarkened);
        Assert.False(blocks.CoinBalanceBarBlock.IsBlocked || blocks.NavigationButtonBlocks.GetNavigationButtonBlock(NavigationButtonType.Settings)!.IsBlocked);
    }
}

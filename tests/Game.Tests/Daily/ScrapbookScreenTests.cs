/*
 * Plays through the scrapbook screen as a player sees it: states of the pieces, progress, prizes,
 * leafing and the end of a scrapbook. Most tests start a game with ScrapbookGame, open the screen
 * with Open, let time pass and read the pieces through States. The prizes are prepared by
 * completing a piece in the model and queueing its reward, without playing. AssertFree closes many
 * tests, because a block that stays held would leave the player unable to go on.
 */
using Engine;
using Halvark;
using static Tiles.DailyChallengeSegmentState;

namespace Tiles.Tests;

public class ScrapbookScreenTests
{
    [Fact]
    public void The_piece_of_today_is_played_and_one_more_for_an_advert()
    {
        using var game = ScrapbookGame.Start(pieces: 2);
        game.Click("Daily Challenge");
        game.Advance(5);
        // Two pictures of two pieces each, in one row.
        Assert.Equal([Playable, Locked, Locked, Locked], States(game));
        game.Click("Play");
        game.Advance(6);
        game.PlayUntilWon();

        // By itself it leads back.
        game.Advance(12);
        // The free piece of the day is used, so the next one is offered for an advert.
        Assert.Equal([Completed, Unlockable, Locked, Locked], States(game));
        game.WaitForAds();
        game.Advance(1.1);
        // The second piece, at index 1; the level number below counts from zero as well.
        game.Click(Segments(game).ElementAt(1).Object);
        game.CloseAd();
        game.Advance(6);
        Assert.IsType<GameScreen>(game.TopScreen);
        Assert.Equal((GameType.DailyChallenge, 1), (game.Get<IGameModel>().TypeHelper!.GameType, game.Get<IGameModel>().LevelNumber));
        game.PlayUntilWon();
        game.Advance(12);
        // The pieces of a full picture are clear and no longer just completed. Both plays of today
        // are used, so the third piece waits for midnight.
        Assert.Equal([Clear, Clear, LockedWithTimer, Locked], States(game));

        // Midnight is twelve hours away.
        game.Frame(12 * 3600);
        game.Advance(1.1);
        Assert.Equal([Clear, Clear, Playable, Locked], States(game));
    }

    [Fact]
    public void The_progress_rises_as_the_won_piece_turns()
    {
        using var game = ScrapbookGame.Start(pieces: 2);
        game.Click("Daily Challenge");
        game.Advance(5);
        game.Click("Play");
        game.Advance(6);
        game.PlayUntilWon();
        while (!game.FindAll<DcScreenTop>().Any()) game.Frame(0.02);
        // Goes frame by frame, so that the number is checked up to the very frame in which the
        // piece changes.
        while (Segments(game).First().State != Completed)
        {
            Assert.Equal("00%", Progress());
            game.Frame(0.02);
        }

        Assert.Equal("00%", Progress());
        game.Advance(1);
        // One of four pieces is won.
        Assert.Equal("25%", Progress());

        string Progress() => game.Find<DcScreenTop>().Object.Below<Label>().Single(label => label.Text.EndsWith('%')).Text;
    }

    [Theory]
    [InlineData("Back To Map", typeof(HomeScreen))]
    [InlineData("Daily Challenge", typeof(ScrapbookScreen))]
    public void Of_two_taps_before_the_advert_answers_one_counts(string button, Type leadsTo)
    {
        // The advert service gives no answer until the test sets one, so both taps fall into the
        // time of waiting.
        var advert = new TaskCompletionSource<bool>();
        using var game = RunningGame.With(container => container.Replace(Fake.Of<ITileGameAdManager>(advert.Task)), 12);
        ScrapbookGame.AddTo(game, pieces: 1);
        // The way back to the map needs the scrapbook to be open first; the other way starts at
        // the map.
        if (leadsTo == typeof(HomeScreen)) Open(game);
        game.Click(button);
        game.Click(button);
        advert.SetResult(false);
        game.Advance(8);
        // A second tap that counted would leave a second screen on the stack.
        Assert.IsType(leadsTo, Assert.Single(game.Screens.Stack));
        AssertFree(game);
    }

    [Fact]
    public void Without_a_connection_the_page_does_not_promise_new_adventures()
    {
        // No scrapbook is added here, so the missing connection alone decides what the player is
        // told.
        using var game = RunningGame.With(container => container.Replace(Fake.Of<INetworkStateProvider>()), 12);
        Open(game);
        Assert.Empty(game.FindAll<ComingScrapbook>());
        game.Click("Yes");
        game.Advance(4);
        Assert.IsType<HomeScreen>(Assert.Single(game.Screens.Stack));
    }

    [Fact]
    public void A_scrapbook_that_comes_late_opens_by_itself()
    {
        using var game = new RunningGame((_, level) => level == 12);
        Open(game);
        Assert.Single(game.FindAll<ComingScrapbook>());
        // The scrapbook arrives while the waiting page is open, and the page has to notice it
        // without being opened again.
        ScrapbookGame.AddTo(game, pieces: 1);
        game.Advance(4);
        Assert.Equal([Playable, Locked], States(game));
        Assert.Empty(game.FindAll<ComingScrapbook>());
        AssertFree(game);
    }

    [Fact]
    public void A_level_that_cannot_be_played_leaves_the_way_free()
    {
        using var game = ScrapbookGame.Start(first: new() { Type = "of the future" });
        Open(game);
        // The second round shows that the first failure left nothing held that would stop another
        // try.
        for (var i = 0; i < 2; i++)
        {
            game.Click("Play");
            Assert.IsType<IncompatibleLevelScreen>(game.TopScreen);
            game.TopScreen.Close();
            game.Advance(1);
            AssertFree(game);
        }
    }

    [Fact]
    public void A_full_picture_pays_once()
    {
        using var game = ScrapbookGame.Start(pieces: 2);
        Open(game);
        var scrapbook = game.Get<IDailyChallengeModel>().CurrentScrapbook!;
        for (var i = 0; i < 2; i++) scrapbook.SetCurrentLevelCompleted();
        // Index 1 is the last piece of the first picture; the reward belongs to the picture and
        // not to the single piece.
        game.Get<DailyChallengeRewards>().EnqueueRewards(scrapbook.Id, 1, scrapbook.Pictures[0]!.Rewards, "", isForSingleSegment: false);

        // The game ends before the player has seen the prize: it comes again.
        Open(game);
        Assert.IsType<RewardsScreen>(game.TopScreen);
        // Killed while the prize is on the screen, so it must still be stored as not given.
        using var again = game.Restart(killed: true);
        TileGameConfig.DailyChallengeConfig = new() { Enabled = true };
        Open(again);
        Assert.IsType<RewardsScreen>(again.TopScreen);
        again.TopScreen.Close();
        again.Advance(8);

        // Five coins and not ten, though the prize was shown twice. The focus has moved on to the
        // second picture, as the first is full.
        Assert.Equal((5, 1), (again.Get<IInventory>().GetItemCount("coins"), again.Get<IDailyChallengeModel>().DisplayedScrapbook!.LastFocusedPictureIndex));
        AssertFree(again);
        Open(again);
        Assert.IsType<ScrapbookScreen>(again.TopScreen);
        Assert.Equal([Clear, Clear, LockedWithTimer, Locked], States(again));
    }

    [Fact]
    public void The_backpack_of_a_picture_has_left_its_place_when_its_prizes_appear()
    {
        using var game = ComeBackToPicturePrizes();
        // Small steps, ten seconds at most, catch the first moment of the prize screen; later the
        // backpack could be gone for other reasons.
        for (var i = 0; i < 500 && game.Screens.Stack is not [.., RewardsScreen]; i++) game.Advance(0.02);

        Assert.IsType<RewardsScreen>(game.TopScreen);
        Assert.Equal(0, game.FindAll<DailyChallengePicture>().First().BackpackReward.Scale.X);
    }

    [Theory]
    [InlineData(2.5)]
    [InlineData(3.5)]
    public void Closed_while_a_picture_pays_the_game_ends_quietly(double seconds)
    {
        using var game = ComeBackToPicturePrizes();
        // The two times stop the game at different points of the way to the prize.
        game.Advance(seconds);
        using var next = game.Restart();
        // The log of the closed game is read, as work left over from it could still fail after its
        // end.
        Assert.DoesNotContain(game.Host.Log, line => line.Kind == LogKind.Exception);
    }

    /// <summary>From the moment in which the player comes back to the scrapbook.</summary>
    [Theory]
    [InlineData(1.2)]
    [InlineData(1.6)]
    [InlineData(3)]
    public void Nobody_leafs_on_while_a_picture_pays(double seconds)
    {
        using var game = ComeBackToPicturePrizes();
        var scrapbook = game.Get<IDailyChallengeModel>().CurrentScrapbook!;
        game.Advance(seconds);
        // The handler is called directly, without the checks of a tap, so leafing itself has to
        // refuse while the prize is on its way.
        game.FindAll<ScrapbookHeaderArrow>().Single(arrow => arrow.Object.Name == "Previous").Object.Get<Button>()!.Clicked!();
        game.Advance(8);

        Assert.IsType<RewardsScreen>(game.TopScreen);
        game.TopScreen.Close();
        game.Advance(8);
        // The prize is paid once and the same scrapbook is still displayed, although the arrow was
        // pressed.
        Assert.Equal((5, scrapbook.Id), (game.Get<IInventory>().GetItemCount("coins"), game.Get<IDailyChallengeModel>().DisplayedScrapbook!.Id));
        AssertFree(game);
    }

    [Theory]
    [InlineData(2)]
    // So many have no places in their picture.
    [InlineData(8)]
    public void A_piece_can_pay_by_itself(int pieces)
    {
        // The picture has no prize in this setup; each piece carries five coins.
        using var game = ScrapbookGame.Start(pieces, paysForPieces: true);
        Open(game);
        for (var piece = 0; piece < 2; piece++)
        {
            var scrapbook = game.Get<IDailyChallengeModel>().CurrentScrapbook!;
            scrapbook.SetCurrentLevelCompleted();
            // The piece is completed and its own reward queued, which is why it is marked as one
            // for a single segment.
            game.Get<DailyChallengeRewards>().EnqueueRewards(scrapbook.Id, piece, scrapbook.GetLevelConfigForSegment(piece)!.Rewards, "", isForSingleSegment: true);
            Open(game);
            Assert.IsType<RewardsScreen>(game.TopScreen);
            game.TopScreen.Close();
            game.Advance(8);
            // The sum grows with each round, 5 and then 10, so no prize is lost or paid again.
            Assert.Equal(5 * (piece + 1), game.Get<IInventory>().GetItemCount("coins"));
            AssertFree(game);
        }
    }

    /// <summary>
    /// Five pieces can be won a day. Two are won today, which leaves three, and tomorrow adds five:
    /// eight in all. Ten are too many, so the number is left out, and with none left there is
    /// nothing to tell.
    /// </summary>
    [Theory]
    [InlineData(10, "01d 12h")]
    // Two are won today, and there is time for eight more.
    [InlineData(8, "01d 12h · 8 to go")]
    [InlineData(0, "01d 12h")]
    public void The_pieces_left_are_told_while_all_can_be_won(int left, string expected)
    {
        using var host = new TestHost();
        host.Frame(0);
        TileGameConfig.DailyChallengeConfig = new() { SegmentsCountFree = 3, SegmentsCountRewarded = 2 };
        // The two pieces won below are added to those that shall be left.
        var scrapbook = TestScrapbook.Of(new ScrapbookEventLevelConfig { Segments = [.. Enumerable.Range(0, left + 2).Select(_ => new LevelConfig())] });
        for (var i = 0; i < 2; i++) scrapbook.ProgressStateData.CompleteLevel();
        Assert.Equal(expected, ScrapbookTimeText.Of(scrapbook, TimeSpan.FromDays(1.5)));
    }

    [Fact]
    public void Past_scrapbooks_can_only_be_looked_at()
    {
        using var game = ScrapbookGame.Start();
        Open(game);
        game.Click("Previous");
        game.Advance(3);
        // The past scrapbook is the oldest, so the way back ends here.
        Assert.Equal((ScrapbookGame.Past, "Previous: False, Next: True"), (game.Get<IDailyChallengeModel>().DisplayedScrapbook!.Id, Arrows(game)));
        // Its pieces are locked although none of them has been won, because its time is over.
        Assert.Equal([Locked, Locked], States(game));

        game.Click("Next");
        game.Advance(3);
        Assert.Equal((ScrapbookGame.Current, "Previous: True, Next: False"), (game.Get<IDailyChallengeModel>().DisplayedScrapbook!.Id, Arrows(game)));
        Assert.Equal([Playable, Locked], States(game));
    }

    [Fact]
    public void A_scrapbook_whose_time_runs_out_becomes_a_past_one()
    {
        // A day has 86400 seconds, so this scrapbook ends after eight of them. Opening the screen
        // takes that long already.
        using var game = ScrapbookGame.Start(daysLeft: 8 / 86400.0);
        Open(game);
        // The piece is about to be played.
        using (game.Get<Blocks>().ScrapbookUpdateBlock.Hold("advert"))
        {
            // The time runs out under the block, and the screen must not take the piece away.
            game.Advance(6);
            Assert.Equal([Playable, Locked], States(game));
        }

        // With the block gone, about two seconds are enough for the screen to turn the scrapbook
        // into a past one.
        game.Advance(2.1);
        Assert.Equal("Previous: True, Next: True", Arrows(game));
        Assert.Equal([Locked, Locked], States(game));

        game.Click("Next");
        game.Advance(3);
        // After the last scrapbook comes one more page without a scrapbook, which is why the
        // displayed one is null.
        Assert.Equal((null, "Previous: True, Next: False"), (game.Get<IDailyChallengeModel>().DisplayedScrapbook, Arrows(game)));
        Assert.Empty(States(game));
        game.Click("Back To Map");
        game.Advance(3);
        Assert.IsType<HomeScreen>(game.TopScreen);
    }

    /// <summary>
    /// The memory holds a null among its entries, no list at all, or five entries for a scrapbook
    /// of two pieces.
    /// </summary>
    [Theory]
    [InlineData("""{"ScrapbookId": 2, "Segments": [{"State": 4}, null, {"State": 99}]}""")]
    [InlineData("""{"ScrapbookId": 2, "Segments": null}""")]
    [InlineData("""{"ScrapbookId": 2, "Segments": [{"State": 3}, {"State": 3}, {"State": 3}, {"State": 3}, {"State": 3}]}""")]
    public void An_odd_memory_of_the_last_visit_hides_nothing(string stored)
    {
        using var game = ScrapbookGame.Start();
        // Written before the screen opens, under the key that ends with the id of the current
        // scrapbook; the store expects the data inside "value".
        App.Current.Files.Write(SimpleStorage.Instance.FilePathForKey("previous_scrapbook_screen_data_2"), $$"""{"value": {{stored}}}""");
        Open(game);
        Assert.Equal([Playable, Locked], States(game));
        AssertFree(game);
    }

    /// <summary>The scrapbook is just being opened, and the first picture pays.</summary>
    static RunningGame ComeBackToPicturePrizes()
    {
        // With one piece to a picture, a single completed piece fills the first picture.
        var game = ScrapbookGame.Start();
        Open(game);
        var scrapbook = game.Get<IDailyChallengeModel>().CurrentScrapbook!;
        scrapbook.SetCurrentLevelCompleted();
        game.Get<DailyChallengeRewards>().EnqueueRewards(scrapbook.Id, 0, scrapbook.Pictures[0]!.Rewards, "", isForSingleSegment: false);
        // No time passes after this, so each test chooses by itself how far the screen gets.
        game.Get<INavigationHelper>().ShowDailyChallengesScreen(-1).Forget();
        return game;
    }

    static void Open(RunningGame game)
    {
        game.Get<INavigationHelper>().ShowDailyChallengesScreen(-1).Forget();
        // Long enough for the screen to open and for a waiting prize to appear on top of it.
        game.Advance(8);
    }

    /// <summary>
    /// Picture by picture and piece by piece, so the position is the index of the piece in the
    /// scrapbook. Searched anew at each call, since the screen can change its pictures.
    /// </summary>
    static IEnumerable<DailyChallengeSegment> Segments(RunningGame game) => game.FindAll<DailyChallengePicture>().SelectMany(picture => picture.Segments);

    static DailyChallengeSegmentState[] States(RunningGame game) => [.. Segments(game).Select(segment => segment.State)];

    static string Arrows(RunningGame game) =>
        string.Join(", ", game.FindAll<ScrapbookHeaderArrow>().Select(arrow => $"{arrow.Object.Name}: {arrow.Object.Get<Button>()!.Interactable}"));

    static void AssertFree(RunningGame game)
    {
        var blocks = game.Get<Blocks>();
        // These hold back playing, the change of the scrapbook, scrolling and the navigation
        // buttons; one left blocked would outlast the screen that held it.
        Assert.DoesNotContain(true, new[] { blocks.PlayDailyChallengeBlock, blocks.ScrapbookUpdateBlock, blocks.ScrapbookScrollBlock, blocks.NavigationButtonBlocks.AllNavigationButtonsBlock }
            .Select(block => block.IsBlocked));
    }
}

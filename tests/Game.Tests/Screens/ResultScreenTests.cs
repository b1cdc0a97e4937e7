/*
 * Plays levels to a win or a loss in a whole RunningGame and checks what the result screen shows,
 * what it costs or pays and which screen follows. Lose and Win bring a game to its end; a test
 * then moves time on with Advance or Frame and reads the top screen, the inventory or the game
 * model. Times matter: a short step looks into a running animation, a long one waits for what
 * comes after it. The test that gets a game from a helper or makes one disposes it.
 */
using Engine;
using Halvark.UI;

namespace Tiles.Tests;

public class ResultScreenTests
{
    /// <summary>
    /// A revive takes 60 of the 100 coins and leaves 40, while the advert leaves all 100. With 0
    /// coins the game stays lost and nothing is taken.
    /// </summary>
    [Theory]
    [InlineData("Revive", 100, true, 40)]
    [InlineData("Revive For Advert", 100, true, 100)]
    // Without coins the price leads into the shop.
    [InlineData("Revive", 0, false, 0)]
    public void A_lost_game_goes_on_for_coins_or_an_advert(string button, int coins, bool goesOn, int coinsAfter)
    {
        using var game = Lose(coins);
        // The advert row needs a cached film before its button is clicked. The wait ends as soon
        // as there is one, or after 40 seconds.
        game.WaitForAds();
        game.Click(button);
        if (button == "Revive For Advert") game.CloseAd();
        game.Advance(5);

        Assert.Equal(goesOn, game.TopScreen is GameScreen);
        // The lost hand holds seven tiles. A revive takes three of them away, so four are left to
        // play on with.
        Assert.Equal(goesOn ? 4 : 7, game.Get<IGameModel>().Game!.Hand.Tiles.Count);
        Assert.Equal(goesOn, !game.Get<Blocks>().TileInputBlocks.AllTilesBlock.IsBlocked);
        Assert.Equal(coinsAfter, game.Get<IInventory>().GetItemCount("coins"));
        // Input must work again in both outcomes, also when the click has led to the shop.
        Assert.True(((NavigationScreen)game.Screens).InputEnabled);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_back_key_gives_up_no_game_that_can_be_revived(bool isDailyChallenge)
    {
        // Both ways into a game are tried, since a daily challenge starts through its own service
        // and not from the map.
        using var game = isDailyChallenge ? ScrapbookGame.Start(pieces: 2) : new RunningGame((_, level) => level == 7);
        if (isDailyChallenge) game.Get<DailyChallenge>().PlayGame().Forget();
        else game.Get<MapGame>().PlayNextNewLevel("Map", "");
        game.Advance(6);
        // The first loss can still be revived, so Escape must leave the same screen on top. The
        // second comes after a revive, and there Escape must lead away from it.
        for (var losses = 0; losses < 2; losses++)
        {
            var played = game.Get<IGameModel>().Game!;
            played.ForceLoseGame();
            game.Advance(4);
            var screen = game.TopScreen;
            game.Press(Key.Escape);
            game.Advance(6);
            Assert.Equal(losses == 0, game.TopScreen == screen);
            if (losses > 0) break;
            // The coins come only after Escape has been checked; they pay for the revive that
            // leads into the second round.
            game.Get<IInventory>().Add("coins", 100);
            game.Click("Revive");
            game.Advance(5);
        }
    }

    /// <summary>A tap may also come in the middle of the show.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(0.3)]
    public void A_chest_on_the_way_leads_to_the_map(double seconds)
    {
        using var game = new RunningGame((_, level) => level == 5);
        Win(game);
        game.Advance(seconds);
        // Only the row with 0.3 seconds taps, while the show still runs. The other row lets it end
        // by itself, and both must arrive at the same place.
        if (seconds < 1) game.Click(game.TopScreen.Object);
        game.Advance(8);
        Assert.IsType<RewardsScreen>(game.TopScreen);
        // The map lies somewhere beneath the rewards, so the whole stack is searched and not just
        // its top.
        Assert.Contains(game.Screens.Stack, screen => screen is HomeScreen);
    }

    [Fact]
    public void Rewards_in_the_game_come_between_two_results()
    {
        using var game = new RunningGame((_, level) => level == 5);
        // Set before the win, so that the rewards open over the game and not on the map as in the
        // test above.
        TileGameConfig.MapConfig = new() { RewardFlow = MapGameRewardFlows.GameScreen, ShouldShowProgressToNextReward = true };
        Win(game);
        game.Advance(4);
        Assert.IsType<RewardsScreen>(game.TopScreen);
        game.TopScreen.Close();
        game.Advance(4);

        // Level 5 has just given its chest, so the count starts anew with the full five levels.
        Assert.Contains("5 levels to the next chest", TextsOf(game));
        game.Click("Next");
        game.Advance(5);
        // Next leads on to level 6, and the chest that was shown must not be waiting a second
        // time.
        Assert.Equal((6, 0), (game.Get<IGameModel>().LevelNumber, game.Get<Rewards>().Model.PendingRewards.Count));
    }

    /// <summary>
    /// A chest comes every five levels: after level 6 one of five is done and four are left, after
    /// level 9 four are done and one is left, which also needs the singular.
    /// </summary>
    [Theory]
    [InlineData(6, "1/5", "4 levels to the next chest")]
    [InlineData(9, "4/5", "1 level to the next chest")]
    public void Each_new_level_brings_the_next_chest_nearer(int wonLevel, string count, string distance)
    {
        using var game = new RunningGame((_, level) => level == wonLevel);
        Win(game);

        // While the bar fills.
        game.Advance(0.6);
        // The screen may show more texts than these three; it only has to contain them.
        Assert.Superset(new HashSet<string> { $"Level {wonLevel} completed", count, distance }, TextsOf(game).ToHashSet());
    }

    [Fact]
    public void The_light_of_a_win_shines_on_from_the_coins_to_the_result()
    {
        using var game = new RunningGame((_, level) => level == 7);
        game.OpenLevel();
        game.Get<IGameModel>().Game!.ForceWinGame();
        while (game.TopScreen is not CoinsForWinsScreen) game.Frame(0.02);
        // Counts steps of 0.02 seconds from the first sight of the coins, so 2.5 to 3 seconds are
        // 125 to 150 frames. The light is looked for in each of them, since a gap of one frame
        // would be seen as a flicker.
        var frames = 0;
        for (; game.TopScreen is not ResultScreen; frames++)
        {
            game.Frame(0.02);
            Assert.Contains(game.FindAll<Rays>(), rays => rays.Object.Get<Image>()!.Color == WinEffects.Light);
        }

        // The coins are seen for two seconds and fly for one; then nothing waits.
        Assert.InRange(frames * 0.02, 2.5, 3);

        // What comes over the result has a light of its own.
        var light = game.Find<WinEffects>().Object.Get<UiGroup>()!;
        Assert.Equal(1, light.Alpha);
        game.Get<DailyChallengePopups>().ShowDcRequiresInternetPopup().Forget();
        game.Advance(0.3);
        // The group is faded out and not removed, so the reference taken before the popup still
        // tells its state.
        Assert.Equal(0, light.Alpha);
    }

    [Fact]
    public void The_coin_bar_fades_with_the_paper()
    {
        using var game = new RunningGame((_, level) => level == 7);
        Win(game);
        game.Advance(1);
        // Taken before the screen closes, because TopScreen may be another one afterwards.
        var bar = game.TopScreen.Object.Below<CoinsBalanceBar>().Single();
        game.TopScreen.Close();
        game.Advance(0.1);
        // A value in between proves a fade: a bar that stayed or vanished at once would have 1 or
        // 0.
        Assert.InRange(bar.Object.Get<UiGroup>()!.Alpha, 0.1f, 0.9f);
    }

    [Fact]
    public void A_level_won_again_brings_nothing_new()
    {
        using var game = new RunningGame((_, level) => level == 7);
        // The record is raised only once level 7 is open, because the play button chooses its
        // level by that same record. With 8 levels won, the win of level 7 counts as a repeat.
        Win(game, () => game.Get<Records>().MaxLevelNumberWon = 8);
        game.Advance(4);
        var texts = TextsOf(game);
        Assert.Contains("Level completed", texts);
        Assert.DoesNotContain(texts, text => text.Contains("chest"));
        Assert.Equal(0, game.Get<IInventory>().GetItemCount("coins"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void In_random_play_the_button_looks_like_the_level_that_was_drawn(bool isHard)
    {
        using var game = new RunningGame((_, level) => level == 7);
        var levels = new HardLevelVisualsHelper(game.Get<ITileGameChapterLevelManager>());
        // Holds just those levels from 10 to 59 that look hard, or just those that don't, so
        // whichever is drawn must give the button the expected look.
        var drawn = new Draw(new(Enumerable.Range(10, 50).Where(level => levels.GetIsHardLevelVisuals(level) == isHard)));
        // Peek leaves the level in the queue, so the game itself draws this same one later.
        var first = drawn.Levels.Peek();
        // The flow is changed after the level has opened and before it is won, so only the choice
        // of the next level is random.
        Win(game, () => game.Get<GameModel>().TypeFlowHelper = game.Get<GameModel>().TypeFlowHelper! with { GameTypeFlow = GameTypeFlow.SagaRandom, LevelNumberProvider = drawn });
        Assert.Equal(isHard, game.TopScreen.Object.Below<ButtonVisuals>().Single(button => button.Object.Name == "Next").HardLevelVisuals.Active);
        game.Advance(4);
        game.Click("Next");
        game.Advance(5);
        Assert.Equal(first, game.Get<IGameModel>().LevelNumber);
    }

    /// <summary>
    /// Starts at level 7 and adds the coins before the loss, so they are there when the result
    /// opens. The caller owns the game it gets.
    /// </summary>
    static RunningGame Lose(int coins)
    {
        var game = new RunningGame((_, level) => level == 7);
        game.OpenLevel();
        game.Get<IInventory>().Add("coins", coins);
        game.LoseLevel();
        return game;
    }

    /// <summary>Until the result screen is there.</summary>
    static void Win(RunningGame game, Action? before = null)
    {
        // A game that is already open is played on. The callback runs between the opening and the
        // win, for changes that must not affect which level opens.
        if (game.TopScreen is not GameScreen) game.OpenLevel();
        before?.Invoke();
        game.Get<IGameModel>().Game!.ForceWinGame();
        // Stops at the first frame with the result on top, so its animation is still to come.
        // After 400 frames, which are 8 seconds, it gives up without an error and leaves the
        // failure to the caller's checks.
        for (var i = 0; i < 400 && game.TopScreen is not ResultScreen; i++) game.Frame(0.02);
    }

    /// <summary>
    /// Hidden labels are left out, so a text counts only when the player can see it.
    /// </summary>
    static List<string> TextsOf(RunningGame game) => [.. game.TopScreen.Object.Below<Label>().Where(label => label.Object.IsShown).Select(label => label.Text)];

    /// <summary>
    /// Hands out the queued levels in order, whatever level is asked from. An empty queue throws.
    /// </summary>
    sealed record Draw(Queue<int> Levels) : ILevelNumberProvider
    {
        public int CurrentLevelNumber => 0;

        public int GetNextLevelNumber(int levelNumber) => Levels.Dequeue();
    }
}
